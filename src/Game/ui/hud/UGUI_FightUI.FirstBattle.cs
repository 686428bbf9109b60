using Engine;

namespace Game;

// What only the scripted first battle has.
public partial class UGUI_FightUI
{
    private SceneObject mZeroSkipBtn = null!;

    /// <summary>Shines around the joystick until the player has found it.</summary>
    private SceneObject mGuideEffect = null!;

    /// <summary>The button stands where talks have theirs. Whoever meant one of those is asked before the battle is gone.</summary>
    public void onClickSkipZero() => GuideUI.Instance?.SkipGuide();

    internal void ShowJoystickHint(bool isShown) => mGuideEffect.SetActive(isShown);
}
