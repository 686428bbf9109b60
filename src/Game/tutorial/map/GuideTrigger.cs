using Engine;

namespace Game;

/// <summary>A place of a map where something happens once, when the player's hero comes there.</summary>
public abstract class GuideTrigger : Component
{
    private bool isTriggered;

    protected override void OnContactEnter(SceneObject other)
    {
        if (isTriggered || other.Get<ActorBase>() is not { mType: ActorType.AT_Self } hero)
            return;
        isTriggered = true;
        OnReached(hero);
    }

    protected abstract void OnReached(ActorBase hero);
}
