/*
 * The way goes from the modes to a mine, through the choice of a team, and on to plundering. Each
 * talk is handed the step after it, whereas the lights are given none. The lit windows change from
 * MineMainUI to DungeonArrayUI, back to MineMainUI and at last to HuntingUI.
 */
namespace Game;

/// <summary>A team is sent into a mine, and what it lacks is hunted for in those of others.</summary>
public sealed class GuideHunt : GuideStepBase
{
    private const string Mines = "MineMainUI";
    private const string Team = "DungeonArrayUI";
    private const string Others = "HuntingUI";
    private const string Choose = "Select one hero";
    private const string Plunder = "Go to Plunder";

    /// <summary>
    /// Looked up by the first step's method name, so renaming that method changes the key, and both
    /// lights that lead to the mines change their words with it.
    /// </summary>
    private string About => Words(nameof(TryCompleteStep1));

    public void TryCompleteStep1() => Talk(TryCompleteStep2);

    public void TryCompleteStep2() => LightModes(About);

    public void TryCompleteStep3() => LightMode("mineBtn", About, 0);

    public void TryCompleteStep4() => Talk(TryCompleteStep5);

    public void TryCompleteStep5() => Light(Mines, "info0", 180, "Select");

    /// <summary>
    /// Steps 6 to 8 light waitHero0, waitHero1 and waitHero2 in turn under one text.
    /// </summary>
    public void TryCompleteStep6() => Light(Team, "waitHero0", 180, Choose);

    public void TryCompleteStep7() => Light(Team, "waitHero1", 180, Choose);

    public void TryCompleteStep8() => Light(Team, "waitHero2", 180, Choose);

    public void TryCompleteStep9() => Light(Team, "fightTextBtn", 180, "Set");

    public void TryCompleteStep10() => Light(Mines, "huntBtn", 180, "Set");

    public void TryCompleteStep11() => Talk(TryCompleteStep12);

    public void TryCompleteStep12() => Talk(TryCompleteStep13);

    public void TryCompleteStep13() => Light(Mines, "PlunderBtn", 180, Plunder);

    public void TryCompleteStep14() => Talk(TryCompleteStep15);

    public void TryCompleteStep15() => Light(Others, "itemTemplete0", 180, Plunder);

    public void TryCompleteStep16() => End();
}
