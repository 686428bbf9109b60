using Engine;

namespace Game;

// What the player has said once.
public partial class GuideUI
{
    private static Memory OfRun => Runtime.Current.Single<Memory>();

    [Forwarded(nameof(OfRun))]
    private sealed class Memory
    {
        /// <summary>Somebody has skipped something, and meant it.</summary>
        public bool isSkipKnown;
    }
}
