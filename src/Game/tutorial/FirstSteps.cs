namespace Game;

/// <summary>A part of what leads a new player to a team of their own. Whoever does without one of them does without all.</summary>
public abstract partial class FirstSteps : GuideStepBase
{
    /// <summary>Says what comes of it. On the way to a third hero, it is a question of its own.</summary>
    internal static string SkipQuestion => "Do you want to skip all of the first steps?\nYou lose nothing by it."
        + (IsCalledAgain && !IsOnWayToThird ? " Tamsin only calls you once more, when a third hero can join." : "");

    /// <summary>The step with which the next part begins in the city.</summary>
    internal static string? Due => FirstStep.Now is { } next && !(next.IsForBeginners && Global.player is not { Level: 1 }) && !(next.IsOf("GuideStep2") && Runs("GuidePartner"))
        ? next.Begins
        : null;

    private static bool IsOnWayToThird => Global.GuideStep >= FirstStep.PlaceOf("GuideStep10");

    /// <summary>The player has reached what this part is for.</summary>
    protected bool IsAchieved => Global.GuideStep >= Goal;

    /// <summary>What is kept then.</summary>
    protected int Goal => FirstStep.PlaceOf(GetType().Name) + 1;

    /// <summary>Gives the player what the steps would have brought, buttons and all.</summary>
    public static void Finish()
    {
        // Whoever is on the way back from a step has ended it, and hasn't seen the next one.
        if (FirstStep.Now is { } skipped && GameUpdate.Instance.Object.GetAll<FirstSteps>().All(part => skipped.IsOf(part.GetType().Name)))
            Track(skipped.LastEvent);
        Clear();
        EndAll();
        Told.WantsNoThird |= IsOnWayToThird;
        Told.Keep();
        if (Global.GuideStep > FirstStep.PlaceOf("GuideStep3"))
        {
            Save(Math.Max(Global.GuideStep, FirstStep.Count));
            return;
        }

        // Alone, nobody gets far. The place beside the hero may still be empty.
        Save(FirstStep.PlaceOf("GuideStep2"));
        BeginOnce("GuidePartner.Join");
    }

    public sealed override void onSkipGuide() => Finish();

    protected sealed override void OfferSkip()
    {
        GuideUI.Instance?.OfferSkip(Finish, MakeWay, SkipQuestion);
        Told.Keep();
    }

    protected void Achieve() => Save(Goal);

    /// <summary>Ends the part with the first step of the next one, which may have begun by itself.</summary>
    protected void HandOver(string step)
    {
        Destroy();
        BeginOnce(step);
    }

    /// <summary>Ends the part in the city. The next one is that which still has something to show.</summary>
    protected void GoOn()
    {
        End();
        Resume();
    }

    /// <summary>Tells the advertisers' services how far the player has come.</summary>
    protected void Report(string milestone)
    {
        Runtime.Single<Attribution>().Track(milestone);
        GameUpdate.Instance.NtModule?.fbEvent(milestone);
    }
}
