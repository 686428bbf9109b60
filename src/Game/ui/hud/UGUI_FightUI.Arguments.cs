using Engine;

namespace Game;

// The battle that the window shows when it opens.
public partial class UGUI_FightUI
{
    internal const int UsualBossLifeBars = 4;

    /// <summary>A battle on the battle server is known by <see cref="Global.isPvPBattle"/> instead.</summary>
    public static MapType fightMapType { get => Now.MapType; set => Now.MapType = value; }

    /// <summary>How many bars the life of a boss takes.</summary>
    public static int mBossLifeBarCount { get => Now.BossLifeBars; set => Now.BossLifeBars = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public MapType MapType = MapType.MT_Dungeon;
        public int BossLifeBars = UsualBossLifeBars;
    }
}
