namespace World;

/// <summary>How far a piece has come that belongs to one hero alone.</summary>
public sealed class SpecialPiece
{
    public int Quality;
    public int Star;
}
