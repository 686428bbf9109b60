/*
 * Supplies the towers and marching order of a single lane: each round the friendly army goes out
 * for group 0, then the enemy for group 1.
 */
namespace Game;

/// <summary>One lane, with a tower before each base.</summary>
public sealed class MobaTypeElement : LaneElement
{
    public DungeonTower mSelfTower = null!;
    public DungeonTower mEnemyTower = null!;

    protected override (ActorType Side, int Group)[] Armies { get; } = [(ActorType.AT_Friend, 0), (ActorType.AT_Enemy, 1)];

    public override IEnumerable<DungeonTower> TowersOf(bool isEnemy) => [isEnemy ? mEnemyTower : mSelfTower];
}
