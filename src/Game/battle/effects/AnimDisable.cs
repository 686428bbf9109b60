using Engine;

namespace Game;

/// <summary>Switches something off when a clip has ended.</summary>
public sealed class AnimDisable : Component
{
    /// <summary>None for the object itself.</summary>
    public SceneObject? targetObject;

    /// <summary>Is told of it by a call of "onAnimDisabled".</summary>
    public SceneObject? sendMsgObject;

    /// <summary>Called by the clip.</summary>
    public void onAnimEnd()
    {
        (targetObject ?? Object).SetActive(false);
        sendMsgObject.OrNone()?.Send("onAnimDisabled");
    }
}
