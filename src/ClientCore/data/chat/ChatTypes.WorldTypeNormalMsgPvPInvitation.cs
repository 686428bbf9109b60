/*
 * Holds the game id and team index of a PvP invitation, both fixed at construction.
 */
namespace ClientCore;

public static partial class ChatTypes
{
    public sealed class WorldTypeNormalMsgPvPInvitation(int gameID, int teamIndex) : WorldTypeNormalMsgInfo
    {
        public int PvPBattleGameID => gameID;
        public int PvPBattleTeamIndex => teamIndex;
    }
}
