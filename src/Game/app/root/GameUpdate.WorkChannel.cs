/*
 * Carries invitations to battles and guilds through the world chat as plain text. Sending wraps
 * the invitation's fields, joined by '|', in an envelope of type, sender index and content;
 * reading takes the envelope apart, checks the index against the sender, and lets the parser for
 * that type build the sentence and the data behind it. Both directions must keep the same layout,
 * since nothing but the separators marks the fields.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using static ClientCore.ChatTypes;
using static ClientCore.ChatTypes.WorldTypeNormalMsgType;

namespace Game;

public sealed partial class GameUpdate
{
    /// <summary>
    /// The boss entry alone has a place for the difficulty; the other texts ignore that argument
    /// when they are formatted.
    /// </summary>
    private static readonly Dictionary<PvPBattleGameType, string> invitedModes = new()
    {
        [PvPBattleGameType.PvPBGT_TeamVsTeam] = "Team Battle",
        [PvPBattleGameType.PvPBGT_TeamDestoryTower] = "Tower Battle",
        [PvPBattleGameType.PvPBGT_TeamAttackBoss] = "Group Fight, difficulty {0}",
        [PvPBattleGameType.PvPBGT_PlayerVsElectronSiege] = "Battle Points Mode",
    };

    /// <summary>Puts an invitation into a message of the world chat.</summary>
    public string PackageWorkChannelNormalMsg(string theMessage, WorldTypeNormalMsgType theWorldTypeNormalMsgType) =>
        $"{(int)theWorldTypeNormalMsgType}|{Global.player?.Index ?? 0}:{theMessage}";

    /// <summary>Reads a message of the world chat that may carry an invitation.</summary>
    /// <param name="theMessageContent">What the player reads: plain text, in which others may have written anything.</param>
    /// <returns>−1 when it carries nothing, or claims to come from somebody else.</returns>
    public WorldTypeNormalMsgType UnPackageWorkChannelNormalMsg(string playerName, int theSenderPlayerIndex, string? theMessagePackage,
        out string theMessageContent, out WorldTypeNormalMsgInfo? theWorldTypeNormalMsgInfo)
    {
        (theMessageContent, theWorldTypeNormalMsgInfo) = ("", null);
        // For example, "T|41:7|2" gives type text T, index 41 and content "7|2". Both splits stop
        // at two pieces, so later colons stay in the content. An index that differs from the
        // sender's yields WTNMT_None and an empty text.
        if (theMessagePackage?.Split(':', 2) is not [var head, var content] || head.Split('|', 2) is not [var typeText, var index]
            || index != Text(theSenderPlayerIndex))
            return WTNMT_None;
        // A type that is no number counts as ordinary chat, so its content is still shown.
        var type = int.TryParse(typeText, CultureInfo.InvariantCulture, out var number) ? (WorldTypeNormalMsgType)number : WTNMT_Normal;
        if (type == WTNMT_PvPInvitation && AnalysisInvitationToPvPBattleInfo(playerName, content, out theMessageContent, out var battle))
        {
            theWorldTypeNormalMsgInfo = battle;
            return type;
        }

        if (type == WTNMT_GuildInvitation && AnalysisInvitationToJoinGuildInfo(content, out theMessageContent, out var guild))
        {
            theWorldTypeNormalMsgInfo = guild;
            return type;
        }

        // Other types go back to the caller with empty text and no data. An invitation whose
        // parser failed passes on instead, and its raw content is shown as a normal message.
        if (type is not (WTNMT_Normal or WTNMT_PvPInvitation or WTNMT_GuildInvitation))
            return type;
        theMessageContent = content;
        return WTNMT_Normal;
    }

    public bool AnalysisInvitationToPvPBattleInfo(string playerName, string theMsgInfo, out string message, [NotNullWhen(true)] out WorldTypeNormalMsgPvPInvitation? invitation)
    {
        (message, invitation) = ("", null);
        // Exactly two whole numbers are accepted: "7|2" means game 7 and team 2, while "7",
        // "7|2|1" and "7|x" are refused.
        if (theMsgInfo.Split('|') is not [var game, var team]
            || !int.TryParse(game, CultureInfo.InvariantCulture, out var gameID) || !int.TryParse(team, CultureInfo.InvariantCulture, out var teamIndex))
            return false;
        var lobbyGame = new LobbyGame(gameID);
        // Mode and difficulty are both derived from the game ID, so neither travels in the
        // message. A mode missing from the table adds an empty text.
        message = $"{playerName} invites you to join the {string.Format(invitedModes.GetValueOrDefault(lobbyGame.Kind, ""), lobbyGame.Difficulty)}";
        invitation = new WorldTypeNormalMsgPvPInvitation(gameID, teamIndex);
        return true;
    }

    public bool AnalysisInvitationToJoinGuildInfo(string theMsgInfo, out string message, [NotNullWhen(true)] out WorldTypeNormalMsgJoinGuildInvitation? invitation)
    {
        (message, invitation) = ("", null);
        if (theMsgInfo.Split('|') is not [var guildUUID, var guildName])
            return false;
        message = $"{guildName} invites you to join the organization";
        invitation = new WorldTypeNormalMsgJoinGuildInvitation(guildUUID, guildName);
        return true;
    }

    public void SendInvitationToPvPBattle(int theGameID, int theTeamIndex) => Invite($"{theGameID}|{theTeamIndex}", WTNMT_PvPInvitation);

    public void SendInvitationToJoinGuild(string theGuildUUID, string theGuildName) => Invite($"{theGuildUUID}|{theGuildName}", WTNMT_GuildInvitation);

    private void Invite(string invitation, WorldTypeNormalMsgType type)
    {
        Client?.chat((int)Channel.C_World, PackageWorkChannelNormalMsg(invitation, type));
        Message.Instance.sendNotice("Invitation has been sent!");
    }
}
