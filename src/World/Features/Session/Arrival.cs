using ClientCore;

namespace World;

/// <summary>Creates players and tells them, when they come in, what all their windows start from.</summary>
public sealed class Arrival(Resident player) : Feature(player)
{
    private const int Created = 1;
    private const int NameTaken = 2;
    private const int BadName = 3;

    public void Greet()
    {
        TellWhatIsOpen();
        Player.Feature<LobbyVisits>().Arrive();
        Player.Feature<ArenaFights>().Arrive();
        Player.Feature<SummitFights>().Arrive();
        Player.Feature<Pillage>().Arrive();
        Player.Feature<Refinery>().Arrive();
        Player.Feature<GuildDonations>().Remind();
        Player.Feature<Hints>().Tell();
        Player.Push(new S2C_GetPlayer { Player = State.Player });
        Player.Push(new S2C_GuideCompletes { IDList = State.Guide });
    }

    /// <summary>Whoever was away for a moment has missed what was told meanwhile.</summary>
    public void WelcomeBack()
    {
        TellWhatIsOpen();
        Player.TellAmounts();
        Player.Feature<Hints>().Tell();
        Player.Feature<LobbyVisits>().WelcomeBack();
        Player.Feature<GuildHall>().Tell();
        Player.Feature<GuildDonations>().Remind();
    }

    private void TellWhatIsOpen()
    {
        var unlocks = World.Content.Get<Unlocks>("unlocks");
        Player.Push(unlocks.ToReply());
        Player.Push(new S2C_NotifyFeatureOpened { Features = [.. unlocks.Features.Union(State.Features)] });
        Player.Push(new S2C_SystemPrices { Prices = unlocks.Prices });
        Player.Push(new S2C_SendExtraHeadIconInfo { Info = { ExtraHeadIcons = State.HeadIcons } });
    }

    /// <summary>Whoever was cut off before the answer asks for the same name again, and goes on with it.</summary>
    private IEnumerable<Reply> Create(C2S_Create request)
    {
        var name = request.RoleName;
        var result = Player.Exists ? name == State.Player.Name ? Created : 0
            : !PlayerNames.SuitsPlayer(name) ? BadName : World.IsNameTaken(name) ? NameTaken : Created;
        if (result == Created && !Player.Exists)
            World.Begin(Player, name, "new");
        yield return new S2C_Create { CreateResult = result };
        if (result == Created)
            Greet();
    }

    /// <summary>Stored without an answer; an answer would make the client send it again.</summary>
    private void Keep(C2S_GuideCompletes request) => State.Guide = request.IDList;
}
