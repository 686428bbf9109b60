using ClientCore;

namespace World;

/// <summary>A jewel that a hero wears.</summary>
public sealed class SetJewel
{
    /// <summary>The hero's index.</summary>
    public int Hero;
    public JewelSystem.SlotType Group;
    public int Slot;
    public required Item Item;
}
