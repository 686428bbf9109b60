using ClientCore;

namespace Game;

public sealed partial class UGUI_FeedingGroundSetTeamUI
{
    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The teams that defend the player's place are chosen, not those of an attack.</summary>
        public bool defenseTeam = true;

        /// <summary>Who is attacked; none for a defence.</summary>
        public SummitArena.PlayerInfo? enemyInfo;

        /// <summary>The rival's place among those on offer.</summary>
        public int enemyIndex;
    }
}
