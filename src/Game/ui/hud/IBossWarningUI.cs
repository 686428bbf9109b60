using Engine;

namespace Game;

/// <summary>Shows the entrance of a boss.</summary>
public interface IBossWarningUI
{
    /// <summary>The battle stands still until the boss was seen.</summary>
    /// <param name="showGuideNext">The picture that explains the boss afterwards; −1 for none.</param>
    IEnumerator<Wait?> showBossWarning(ActorBase boss, int showGuideNext);
}
