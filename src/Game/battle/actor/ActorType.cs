namespace Game;

/// <summary>The side of a battle unit. The player's side is <see cref="AT_Self"/>, <see cref="AT_Friend"/> and <see cref="AT_SelfTower"/>.</summary>
public enum ActorType
{
    AT_Unknown = -1,
    AT_Self = 1,
    AT_Friend = 2,
    AT_Enemy = 3,
    AT_SelfTower = 4,
    AT_EnemyTower = 5,
    AT_Guard = 6,
    AT_Wreck = 7,
}
