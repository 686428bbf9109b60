using ClientCore;
using static ClientCore.ChatTypes;

namespace World;

/// <summary>What players say to each other. Neighbours have an answer to most of it.</summary>
public sealed class Conversation(Resident player) : Feature(player)
{
    /// <summary>Longer messages end here, whoever wrote them.</summary>
    private const int Longest = 200;

    /// <summary>How many of the fellows in a guild answer.</summary>
    private const double GuildAnswers = 0.7;

    /// <summary>What others have said to the player, since all of its kind was said.</summary>
    private readonly HashSet<string> heard = [];

    /// <summary>Somebody tells the player something, if the player is here.</summary>
    /// <param name="sayings">One of them.</param>
    public void Hear(Neighbour who, List<string> sayings)
    {
        if (Player.IsPresent)
            Player.Push(Line(who, Channel.C_Private, (int)PrivateType.PT_OtherToSelf, OneOf(sayings)));
    }

    private void Say(C2S_Chat request)
    {
        var text = request.Message.Length > Longest ? request.Message[..Longest] : request.Message;
        if (string.IsNullOrWhiteSpace(text))
            return;
        var me = Ladder.Describe(Player);
        switch (request.Channel)
        {
            case Channel.C_World:
                Player.Count(Deed.WorldMessages);
                Tell(World.Residents, Line(me, Channel.C_World, (int)WorldType.WT_Normal, text));
                // Invitations travel as text too; nobody answers those.
                if (text.StartsWith($"{(int)WorldTypeNormalMsgType.WTNMT_GuildInvitation}|", StringComparison.Ordinal))
                    Player.Feature<GuildDoors>().InviteAll();
                if (text.StartsWith($"{(int)WorldTypeNormalMsgType.WTNMT_PvPInvitation}|", StringComparison.Ordinal) && World.Lobby.RoomOf(Player) is { } room)
                {
                    // Friends read it wherever they are.
                    room.IsCalling = true;
                    Tell(Player.Feature<Friendships>().Here, Line(me, Channel.C_Private, (int)PrivateType.PT_OtherToSelf, text));
                }

                if (!text.Contains('|'))
                    AnswerLater(World.Neighbours.All, Channel.C_World, Sayings.World);
                break;
            case Channel.C_Guild when World.Guilds.Seen(me.UUID) is { } guild:
                Neighbour[] fellows = [.. guild.Members.Select(member => World.Neighbours.Find(member.UUID)).OfType<Neighbour>()];
                Tell(World.Guilds.PlayersIn(guild), Line(me, Channel.C_Guild, 0, text));
                if (World.Random.NextDouble() < GuildAnswers)
                    AnswerLater(fellows, Channel.C_Guild, Sayings.Guild);
                break;
            case Channel.C_Private when text.Split('/', 3) is ["", var name, var words]:
                Whisper(me, name, words);
                break;
        }
    }

    private Sayings Sayings => World.Content.Get<Sayings>("sayings");

    /// <summary>The sender reads the partner's name above the own words.</summary>
    private void Whisper(Neighbour me, string name, string text)
    {
        var player = World.Residents.FirstOrDefault(other => other.Seen.Player.Name == name);
        var neighbour = player is null ? World.Neighbours.All.FirstOrDefault(other => other.Name == name) : null;
        var isHere = player?.IsPresent ?? neighbour?.AwayAt(World.Clock.Now) == TimeSpan.Zero;
        var echo = Line(me, Channel.C_Private, (int)(isHere ? PrivateType.PT_SelfToOther : PrivateType.PT_OtherOffline), text);
        echo.Name = name;
        Player.Push(echo);
        if (!isHere)
            return;
        player?.Push(Line(me, Channel.C_Private, (int)PrivateType.PT_OtherToSelf, text));
        if (neighbour is not null)
            World.After(Pause, () => Hear(neighbour, Sayings.Private));
    }

    private TimeSpan Pause => TimeSpan.FromSeconds(3 + World.Random.Next(8));

    /// <summary>One of those who are here says something after a while.</summary>
    private void AnswerLater(IEnumerable<Neighbour> people, Channel channel, List<string> sayings)
    {
        Neighbour[] here = [.. people.Where(other => other.AwayAt(World.Clock.Now) == TimeSpan.Zero)];
        if (here.Length == 0)
            return;
        var line = Line(here[World.Random.Next(here.Length)], channel, (int)WorldType.WT_Normal, OneOf(sayings));
        World.After(Pause, () =>
        {
            if (channel == Channel.C_World)
                Tell(World.Residents, line);
            else if (World.Guilds.Seen(line.UUID) is { } guild)
                Tell(World.Guilds.PlayersIn(guild), line);
        });
    }

    private static void Tell(IEnumerable<Resident> listeners, S2C_Chat line)
    {
        foreach (var listener in listeners)
            listener.Push(line);
    }

    /// <summary>Nobody repeats what the player has heard before all else has been said, too.</summary>
    private string OneOf(List<string> sayings)
    {
        var news = sayings.FindAll(line => !heard.Contains(line));
        if (news.Count == 0)
        {
            heard.ExceptWith(sayings);
            news = sayings;
        }

        var line = news[World.Random.Next(news.Count)];
        heard.Add(line);
        return line;
    }

    private static S2C_Chat Line(Neighbour who, Channel channel, int type, string text) => new()
    {
        PlayerIndex = who.Index,
        Level = who.Level,
        VipLevel = who.VipLevel,
        HeadIconID = who.HeadIcon,
        BattlePoint = who.BattlePoint,
        Type = type,
        Channel = (int)channel,
        UUID = who.UUID,
        Name = who.Name,
        GuildName = who.Guild,
        Message = text
    };
}
