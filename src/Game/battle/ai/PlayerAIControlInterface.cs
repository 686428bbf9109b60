using Engine;

namespace Game;

/// <summary>What the player's hero does and its friends may follow.</summary>
public sealed class PlayerAIControlInterface
{
    private PlacedActor mainTarget;

    public static PlayerAIControlInterface Instance => Runtime.Current.Single<PlayerAIControlInterface>();

    /// <summary>Whom the player's hero fights; none when it is gone.</summary>
    public ActorBase? MainTarget
    {
        get => mainTarget.Actor;
        set => mainTarget = new PlacedActor(value);
    }
}
