using Engine;

namespace Game;

/// <summary>A place of a map that sets something off when somebody passes whom the heroes protect. The map calls it such as TRP_3.</summary>
public sealed class GuardTriggerPoint : Component
{
    private bool isTriggered;

    protected override void OnContactEnter(SceneObject other)
    {
        if (!isTriggered && DungeonGuardType.Instance is { } escort && other.Get<ActorBase>() is { mIsGuardNpc: true } guard)
            isTriggered = escort.onGuardTigger(Object, guard);
    }
}
