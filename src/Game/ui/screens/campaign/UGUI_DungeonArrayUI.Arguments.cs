using ClientCore;
using Engine;

namespace Game;

// What the team is chosen for.
public partial class UGUI_DungeonArrayUI
{
    public static DungeonArrayType dungeonArrayType { get => Now.Type; set => Now.Type = value; }

    /// <summary>The stage that the team is for.</summary>
    public static int mDungeonID { get => Now.DungeonID; set => Now.DungeonID = value; }

    /// <summary>Which heroes the stage admits.</summary>
    public static ActivityDungeon.Type sActivityDungeonType { get => Now.Heroes; set => Now.Heroes = value; }

    /// <summary>The way out leads back to the details of the stage.</summary>
    public static bool backToDungeonInfo { get => Now.LeadsToStage; set => Now.LeadsToStage = value; }

    /// <summary>The heroes who bring a bonus in the battle of the guild; none without one.</summary>
    public static List<int>? mGuildDungeonMVPHeroIDList { get => Now.BonusHeroes; set => Now.BonusHeroes = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public DungeonArrayType Type;
        public int DungeonID;
        public ActivityDungeon.Type Heroes;
        public List<int>? BonusHeroes;
        public bool LeadsToStage = true;
    }
}
