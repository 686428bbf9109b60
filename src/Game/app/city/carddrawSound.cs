using Engine;

namespace Game;

/// <summary>What is heard when somebody has come through the gate of new heroes.</summary>
public sealed class carddrawSound : Component
{
    /// <summary>By the grade of who comes.</summary>
    public AudioSource[] mCardDrops = [];

    public void PlayCardDrop(int nIdx) => mCardDrops[nIdx].PlaySound();
}
