namespace Game;

/// <summary>A fight with a friend for the fun of it, by the rules of the arena.</summary>
public sealed class FriendFightErrand : ArenaErrand
{
    public override DungeonArrayType Kind => DungeonArrayType.DAT_FriendFight;

    public override IEnumerable<int>? LastTeam => Recall("_LocalFriendFightTeam.txt");
}
