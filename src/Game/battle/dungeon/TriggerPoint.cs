using Engine;

namespace Game;

/// <summary>A place of a map that sets something off when the player's hero comes there. The map calls it such as TRP_3.</summary>
public sealed class TriggerPoint : Component
{
    private bool isTriggered;

    protected override void OnContactEnter(SceneObject other)
    {
        if (isTriggered || other.Get<ActorBase>() is not { mType: ActorType.AT_Self } hero || DungeonManager.NumberOf(Object) is not { } trigger)
            return;
        isTriggered = DungeonManager.Instance.onTriggerEnter(trigger, hero);
    }
}
