using Engine;

namespace Game;

/// <summary>Counts the seconds while a battle is made ready. Whoever has shown it hides it.</summary>
public sealed class UGUI_PvPBattleUI_WaitingUI : Component
{
    private const int Longest = 60;

    public Label mWaitCountText = null!;

    private double waitTime;

    public void showWaitPage()
    {
        Object.SetActive(true);
        waitTime = Clock.Time + Longest;
    }

    protected override void OnFrame() => mWaitCountText.Text = $"{(int)Math.Max(0, waitTime - Clock.Time)}";
}
