namespace Game;

/// <summary>The two maps of the tower path.</summary>
public enum WayOfTowerType
{
    T_One = 0,
    T_Two = 1,
}
