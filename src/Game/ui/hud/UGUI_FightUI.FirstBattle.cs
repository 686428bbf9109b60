using Engine;

namespace Game;

// What only the scripted first battle has.
public partial class UGUI_FightUI
{
    private SceneObject mZeroSkipBtn = null!;

    /// <summary>Shines around the joystick until the player has found it.</summary>
    private SceneObject mGuideEffect = null!;

    public void onClickSkipZero() => Fight?.GuideFight?.Leave();

    internal void ShowJoystickHint(bool isShown) => mGuideEffect.SetActive(isShown);
}
