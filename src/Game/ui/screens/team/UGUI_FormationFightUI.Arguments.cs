using ClientCore;

namespace Game;

// The battle that the team is chosen for.
public partial class UGUI_FormationFightUI
{
    /// <summary>For scripts.</summary>
    public static ActivityDungeon.Type activityDungeonType => Errand.Heroes;

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>For whom the battle is fought.</summary>
        public Errand Errand = new StageErrand();

        /// <summary>The stamina that the battle costs.</summary>
        public int mBattleUseVitality;

        /// <summary>False shows the team without a way into a battle.</summary>
        public bool showFightBtn;

        /// <summary>The team is only looked at.</summary>
        public Arguments()
        {
        }

        public Arguments(Errand errand) => (Errand, showFightBtn) = (errand, true);
    }
}
