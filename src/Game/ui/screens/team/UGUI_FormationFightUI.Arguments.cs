using ClientCore;
using Engine;

namespace Game;

// The battle that the team is chosen for.
public partial class UGUI_FormationFightUI
{
    /// <summary>Which heroes may enter.</summary>
    public static ActivityDungeon.Type activityDungeonType { get => Now.Heroes; set => Now.Heroes = value; }

    /// <summary>The stamina that the battle costs.</summary>
    public static int mBattleUseVitality { get => Now.Vitality; set => Now.Vitality = value; }

    /// <summary>False shows the team without a way into a battle.</summary>
    public static bool showFightBtn { get => Now.HasBattle; set => Now.HasBattle = value; }

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    private sealed class Arguments
    {
        public ActivityDungeon.Type Heroes;
        public int Vitality;
        public bool HasBattle = true;
    }
}
