namespace Game;

/// <summary>What a building of the city stands for.</summary>
public enum BulidNameType
{
    none = -1,
    arena = 2,
    shop = 4,
    endlessTower = 5,
    pub = 6,
    mail = 7,
    actionTower = 8,
}
