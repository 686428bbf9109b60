using ClientCore;

namespace Game;

// The battle that the team is chosen for.
public partial class UGUI_FormationFightUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>Which heroes may enter.</summary>
        public ActivityDungeon.Type activityDungeonType;

        /// <summary>The stamina that the battle costs.</summary>
        public int mBattleUseVitality;

        /// <summary>False shows the team without a way into a battle.</summary>
        public bool showFightBtn = true;
    }
}
