namespace Game;

/// <summary>A left and a right lane. The towers with odd ids stand at the left one.</summary>
public sealed class TwoRoadTypeElement : LaneElement
{
    public List<DungeonTower> mSelfTower = [];
    public List<DungeonTower> mEnemyTower = [];

    protected override (ActorType Side, int Group)[] Armies { get; } =
        [(ActorType.AT_Friend, 0), (ActorType.AT_Enemy, 2), (ActorType.AT_Friend, 1), (ActorType.AT_Enemy, 3)];

    public override IEnumerable<DungeonTower> TowersOf(bool isEnemy) => isEnemy ? mEnemyTower : mSelfTower;
}
