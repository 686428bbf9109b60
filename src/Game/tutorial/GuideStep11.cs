using ClientCore;

namespace Game;

/// <summary>The new hero drinks a potion.</summary>
public sealed class GuideStep11 : FirstSteps
{
    private const string Potion = "Use a Small Potion to increase a hero's level quickly.";

    public void TryCompleteStep0() => LightHeroes(Potion);

    public void TryCompleteStep1() => LightPupil(Potion);

    public void TryCompleteStep2()
    {
        Track("Track18.1");
        LightGrowth("ExpAddButton", 180, Potion);
    }

    public void TryCompleteStep3()
    {
        Track("Track18.2");
        LightGrowth("smallBottle", 180, Potion);
    }

    public void TryCompleteStep4()
    {
        Track("Track18.3");
        Achieve();
        Clear();
        PassWhatIsDone();
        HandOver(Global.GuideStep == Goal ? "GuideStep12.TryCompleteStep3" : "GuideStep12.TryCompleteStep6");
    }

    /// <summary>The potions are out of sight again.</summary>
    public void PutAway() => LightGrowth("ExpAddButton", 180, Potion);

    /// <summary>The potion was refused. That ends the lesson, too, unless another hero was to drink it.</summary>
    public void Refuse()
    {
        if (IsAtAnother)
            PutAway();
        else
            TryCompleteStep4();
    }

    protected override bool CanLearn(Card hero) => UGUI_HeroDetailInfoUI.CanRise(hero);
}
