using ClientCore;

namespace Game;

// What scripts know of the errand that a team is chosen for, here or before the battle.
public partial class UGUI_DungeonArrayUI
{
    public static DungeonArrayType dungeonArrayType => Game.Errand.Current?.Kind ?? DungeonArrayType.DAT_Normal;

    public static int mDungeonID => Game.Errand.Current?.Stage ?? -1;

    public static ActivityDungeon.Type sActivityDungeonType => Game.Errand.Current?.Heroes ?? ActivityDungeon.Type.T_Normal;

    public static List<int>? mGuildDungeonMVPHeroIDList => (Game.Errand.Current as GuildBossErrand)?.Favourites;
}
