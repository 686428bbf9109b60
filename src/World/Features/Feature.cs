using ClientCore;

namespace World;

/// <summary>
/// Answers some of one player's requests: every method whose only parameter is a request does, and returns the reply,
/// several replies, or nothing where there is no answer. Notices that it causes go out before.
/// </summary>
public abstract class Feature(Resident player)
{
    protected Resident Player { get; } = player;

    protected PlayerState State => Player.State;

    protected World World => Player.World;
}
