using Engine;

namespace Game;

/// <summary>Plays effects when the clips of a unit say so, for kits that show none of their own.</summary>
public sealed class ClipEffects : Component
{
    public SceneObject[] mEffects = [];

    public void showEffect(int nID)
    {
        mEffects[nID].SetActive(false);
        mEffects[nID].SetActive(true);
    }
}
