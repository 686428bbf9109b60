namespace Game;

/// <summary>A hero is called for shards.</summary>
public sealed class GuideStep10 : FirstSteps
{
    /// <summary>Says who can be called; empty for nobody.</summary>
    internal static string Reason =>
        ClientData.handbookData.GetHandbook()?.Cards.Where(static hero => !hero.Owned).Select(HandBookHero.Of).FirstOrDefault(static hero => hero.IsReady) is { } ready
            ? $"You have all shards of {ready.tmpTemplate.Name}."
            : "";

    public void TryCompleteStep1()
    {
        // Whoever has called the hero already needs no word on it.
        if (Reason.Length > 0 || ClientData.handbookData.GetHandbook() is null)
        {
            Talk(TryCompleteStep2);
            return;
        }

        Achieve();
        GoOn();
    }

    public void TryCompleteStep2() => LightHeroes($"{Reason}\nGo and combine them into a hero!".Trim());

    public void TryCompleteStep2Ex()
    {
        Track("Track17.1");
        Light("HeroListingUI", "Hero_0", 180, "Combine them into a hero!");
    }

    public void TryCompleteStep4()
    {
        Clear();
        Track("Track17.2");
        Achieve();
    }

    public void TryCompleteStep5()
    {
        // Somebody else may have joined after a battle.
        if (!IsAchieved)
            return;
        if (UGUI_ContinuePage.mCard is { ID: Latecomer })
            Talk(TryCompleteStep6);
        else
            TryCompleteStep6();
    }

    public void TryCompleteStep6() => HandOver("GuideStep11.TryCompleteStep1");
}
