namespace Game;

/// <summary>A hero is called for shards.</summary>
public sealed class GuideStep10 : FirstSteps
{
    private const int Called = 11;

    /// <summary>Whoever has called the hero already needs no word on it.</summary>
    private static bool CanCallSomebody =>
        ClientData.handbookData.GetHandbook()?.Cards.Exists(static hero => !hero.Owned && HandBookHero.Of(hero).IsReady) != false;

    public void TryCompleteStep1()
    {
        if (CanCallSomebody)
        {
            Talk(TryCompleteStep2);
            return;
        }

        Save(Called);
        HandOver("GuideStep11.TryCompleteStep0");
    }

    public void TryCompleteStep2() => LightHeroes("Go and combine them into a hero!");

    public void TryCompleteStep2Ex()
    {
        Track("Track17.1");
        Light("HeroListingUI", "Hero_0", 180, "Combine them into a hero!");
    }

    public void TryCompleteStep4()
    {
        Clear();
        Track("Track17.2");
        Save(Called);
    }

    public void TryCompleteStep5() => Talk(TryCompleteStep6);

    public void TryCompleteStep6() => HandOver("GuideStep11.TryCompleteStep1");
}
