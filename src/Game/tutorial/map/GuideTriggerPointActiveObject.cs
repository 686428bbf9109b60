using Engine;

namespace Game;

/// <summary>Shows something when the player's hero comes here.</summary>
public sealed class GuideTriggerPointActiveObject : GuideTrigger
{
    public SceneObject ControlObject = null!;

    protected override void OnReached(ActorBase hero) => ControlObject.SetActive(true);
}
