using ClientCore;

namespace World;

/// <summary>What players say. On the world channel somebody usually has an answer.</summary>
public sealed class Conversation(Resident player) : Feature(player)
{
    private const int ToSelf = (int)ChatTypes.PrivateType.PT_OtherToSelf;
    private const int ToOther = (int)ChatTypes.PrivateType.PT_SelfToOther;
    private const int Offline = (int)ChatTypes.PrivateType.PT_OtherOffline;

    private void Say(C2S_Chat request)
    {
        switch (request.Channel)
        {
            case ChatTypes.Channel.C_World:
                foreach (var listener in World.Residents)
                    listener.Push(Line(request.Channel, (int)ChatTypes.WorldType.WT_Normal, request.Message));
                // Invitations travel as text too; nobody answers those.
                if (request.Message.StartsWith($"{(int)ChatTypes.WorldTypeNormalMsgType.WTNMT_GuildInvitation}|", StringComparison.Ordinal))
                    Player.Feature<GuildDoors>().InviteAll();
                if (!request.Message.Contains('|'))
                    World.After(TimeSpan.FromSeconds(3 + World.Random.Next(8)), Answer);
                break;
            case ChatTypes.Channel.C_Guild when State.Player.GuildName != "":
                foreach (var member in World.Residents.Where(other => other.Seen.Player.GuildName == State.Player.GuildName))
                    member.Push(Line(request.Channel, 0, request.Message));
                break;
            case ChatTypes.Channel.C_Private when request.Message.Split('/', 3) is ["", var name, var text]:
                Whisper(name, text);
                break;
        }
    }

    /// <summary>The sender reads the partner's name above the own words.</summary>
    private void Whisper(string name, string text)
    {
        var partner = World.Residents.FirstOrDefault(other => other.Seen.Player.Name == name);
        var echo = Line(ChatTypes.Channel.C_Private, partner is { IsPresent: true } ? ToOther : Offline, text);
        echo.Name = name;
        Player.Push(echo);
        partner?.Push(Line(ChatTypes.Channel.C_Private, ToSelf, text));
    }

    private void Answer()
    {
        var sayings = World.Content.Get<List<string>>("sayings");
        var neighbour = World.Neighbours.All[World.Random.Next(World.Neighbours.All.Count)];
        Player.Push(new S2C_Chat
        {
            Level = neighbour.Level,
            VipLevel = neighbour.VipLevel,
            HeadIconID = neighbour.HeadIcon,
            BattlePoint = neighbour.BattlePoint,
            UUID = neighbour.UUID,
            Name = neighbour.Name,
            GuildName = neighbour.Guild,
            Message = sayings[World.Random.Next(sayings.Count)]
        });
    }

    private S2C_Chat Line(ChatTypes.Channel channel, int type, string text) => new()
    {
        PlayerIndex = State.Player.Index,
        Level = State.Player.Level,
        VipLevel = State.Player.VipLevel,
        HeadIconID = State.Player.HeadIconID,
        BattlePoint = State.Player.BattlePoint,
        Type = type,
        Channel = (int)channel,
        UUID = State.Player.UUID,
        Name = State.Player.Name,
        GuildName = State.Player.GuildName,
        Message = text
    };
}
