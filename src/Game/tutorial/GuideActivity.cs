namespace Game;

/// <summary>Leads to one of the events of the day.</summary>
/// <param name="entry">The button of the event among those that are open.</param>
public abstract class GuideActivity(string entry) : GuideStepBase
{
    private const string Events = "ActiveDungeonUI";

    private string About => Words(nameof(TryCompleteStep1));

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(About);

    public void TryCompleteStep3() => LightMode("activeBtn", About);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => Light(Events, entry, 180, About);

    public void TryCompleteStep6() => Light(Events, "Button_0", 180, About);

    public void TryCompleteStep7() => End();
}
