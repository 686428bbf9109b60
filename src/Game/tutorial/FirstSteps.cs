namespace Game;

/// <summary>A part of what leads a new player to a team of their own. Whoever does without one of them does without all.</summary>
public abstract partial class FirstSteps : GuideStepBase
{
    protected const int Drawn = 1;
    protected const int Chosen = 2;

    /// <summary>The step with which the next part begins in the city. Whoever left the first level without a team finds their own way.</summary>
    internal static string? Due => (Global.GuideStep, Global.player?.Level) switch
    {
        (0, 1) => "GuideStep1.startGuide",
        (Drawn, 1) when !Runs("GuidePartner") => "GuideStep2.TryCompleteStep1",
        (Chosen, 1) => "GuideStep3.TryCompleteStep1",
        (3, _) => "GuideStep4.TryCompleteStep0",
        (4, _) => "GuideStep5.TryCompleteStep1",
        (5, _) => "GuideStep6.TryCompleteStep",
        (6, _) => "GuideStep6.TryCompleteStep12",
        (7, _) => "GuideStep7.TryCompleteStep1",
        (8, _) => "GuideStep8.TryCompleteStep1",
        (9, _) => "GuideStep9.TryCompleteStep1",
        (10, _) => "GuideStep10.TryCompleteStep1",
        (11, _) => "GuideStep11.TryCompleteStep0",
        (12, _) => "GuideStep12.TryCompleteStep1",
        (13, _) => "GuideStep13.TryCompleteStep1",
        _ => null,
    };

    /// <summary>What the next part is about, for players who are elsewhere; empty where it leads to a battle or has nothing to show yet.</summary>
    internal static string Invitation => Global.GuideStep switch
    {
        4 => "You have won a pair of gloves to put on.",
        5 => "Your gear can be made stronger.",
        7 => "One of your heroes can evolve.",
        10 => GuideStep10.Reason,
        11 when Pupil is { } hero => $"{hero.Name} can drink a potion and catch up.",
        12 when Pupil is { } hero => $"{hero.Name} can earn another star.",
        13 => "Somebody new can join your team.",
        _ => "",
    };

    /// <summary>Gives the player what the steps would have brought, buttons and all.</summary>
    public static void Finish()
    {
        Told.WantsNoThird = Global.GuideStep >= BeforeThird;
        if (Global.GuideStep > Chosen)
        {
            Save(AfterFirstSteps);
            return;
        }

        // Alone, nobody gets far. The place beside the hero may still be empty.
        Save(Drawn);
        BeginOnce("GuidePartner.Join");
    }

    public sealed override void onSkipGuide()
    {
        End();
        Finish();
    }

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
