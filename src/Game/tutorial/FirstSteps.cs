namespace Game;

/// <summary>A part of what leads a new player to a team of their own. Whoever does without one of them does without all.</summary>
public abstract class FirstSteps : GuideStepBase
{
    protected const int Drawn = 1;
    protected const int Chosen = 2;

    /// <summary>Gives the player what the steps would have brought, buttons and all.</summary>
    public static void Finish()
    {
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
}
