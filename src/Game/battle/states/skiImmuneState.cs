using Engine;

namespace Game;

/// <summary>Makes immune to skills.</summary>
public class skiImmuneState : StateBase
{
    public void setState(float fTime, SceneObject? effect = null)
    {
    }
}
