/*
 * Sends parties of heroes to the bases of the city and pays out when they are back. A party is
 * stored with the moment of its return, and a base's status is worked out from that and the clock,
 * so no timer is involved. Send adds a party and Claim removes it, and until then its heroes are
 * tied up. Parties belong to the round and vanish with it.
 */
using ClientCore;
using static ClientCore.VesmarSearch;

namespace World;

/// <summary>The bases of the city, each searched by three heroes of one camp, who come back after some time.</summary>
public sealed class SearchBases(Resident player) : Feature(player)
{
    private const int PartySize = 3;
    /// <summary>
    /// Bonuses are parts of ten thousand: 2,500 adds a quarter.
    /// </summary>
    private const int Whole = 10_000;

    internal List<SearchBase> All => [.. Rules.Bases.Select(Describe)];

    internal bool HasIdle => Rules.Bases.Exists(place => IsReached(place) && StatusOf(place) == SearchBaseStatus.SBS_Idel);

    internal bool HasFinds => Rules.Bases.Exists(place => StatusOf(place) == SearchBaseStatus.SBS_Finished);

    private CitySearch Search => Player.Feature<CitySearch>();

    /// <summary>
    /// Needs a world that has the search. Find asks IsOpen first, and other callers must have made
    /// sure themselves.
    /// </summary>
    private SearchRules Rules => Search.Rules!;

    /// <summary>
    /// Goes through Life, so parties of a round that is over are gone before anything looks at
    /// them.
    /// </summary>
    private Dictionary<int, SearchLife.Party> Parties => Search.Life.Parties;

    private S2C_GetVesmarSearchBaseInfo Get(C2S_GetVesmarSearchBaseInfo request)
    {
        if (Find(request.BaseID) is not { } place)
            return new S2C_GetVesmarSearchBaseInfo();
        return new S2C_GetVesmarSearchBaseInfo
        {
            Valid = true,
            SearchBase = Describe(place),
            CardStartAdditions = new(Rules.StarBonus),
            CardQualificationAdditions = new(Rules.AptitudeBonus),
            ValidCardIDs = [.. FreeFor(place).Select(static hero => hero.ID)]
        };
    }

    private S2C_PutCardInVesmarSearchBase Send(C2S_PutCardInVesmarSearchBase request)
    {
        var place = Find(request.BaseID);
        // Heroes who are unknown, of another camp or already away simply drop out here, and the
        // count below notices.
        List<Card> party = [.. place is null ? [] : FreeFor(place).Where(hero => request.CardIDs.Contains(hero.ID))];
        // Both counts are needed: the first catches heroes who dropped out, the second a request
        // that names more than three of whom three happen to fit.
        var result = place is null ? SysError.E_NotOpen
            : StatusOf(place) != SearchBaseStatus.SBS_Idel ? SysError.E_Already
            : party.Count != PartySize || request.CardIDs.Count != PartySize ? SysError.E_Cannot
            : SysError.E_Ok;
        if (result == SysError.E_Ok)
        {
            // The heroes were found in the order of the player's cards, so they are put back in
            // the order of the request.
            Parties[place!.ID] = new SearchLife.Party
            {
                Until = World.Clock.Now.AddMinutes(place.Minutes),
                Heroes = [.. party.OrderBy(hero => request.CardIDs.IndexOf(hero.ID)).Select(Card.MetaData.Of)]
            };
        }
        return new S2C_PutCardInVesmarSearchBase { Result = result, BaseID = request.BaseID };
    }

    private S2C_ObtainVesmarSearchBaseRewards Claim(C2S_ObtainVesmarSearchBaseRewards request)
    {
        if (Find(request.BaseID) is not { } place || StatusOf(place) != SearchBaseStatus.SBS_Finished)
            return new S2C_ObtainVesmarSearchBaseRewards { Result = SysError.E_Cannot, BaseID = request.BaseID };
        // Read before the party is removed. A star or aptitude without an entry adds nothing.
        var bonus = Parties[place.ID].Heroes.Sum(hero =>
            Rules.StarBonus.GetValueOrDefault(hero.Star) + Rules.AptitudeBonus.GetValueOrDefault(Card.GetCardAptitudeInt(hero.Qualifications)));
        Parties.Remove(place.ID);
        // With 80 points and bonuses of 2,500 in all, 100 go to Raise, whose answer is what the
        // player is granted.
        var points = Player.Feature<WorldEvents>().Raise(EventID.Searching, place.Points * (Whole + bonus) / Whole);
        var found = Player.Grant([new NReward(AttributeType.AT_VesmarSearchPoint, points), .. place.Rewards]);
        Search.Note(static task => task.Type == TaskType.TT_ObtainBaseRewards);
        return new S2C_ObtainVesmarSearchBaseRewards { Result = SysError.E_Ok, BaseID = place.ID, Rewards = found };
    }

    /// <summary>A base that the player has reached, while the search goes on.</summary>
    private SearchRules.Base? Find(int id) => Search.IsOpen ? Rules.Bases.Find(place => place.ID == id && IsReached(place)) : null;

    /// <summary>
    /// An entry is enough, however many stars it holds. SearchStages removes these entries for a
    /// new round, which closes the bases as well.
    /// </summary>
    private bool IsReached(SearchRules.Base place) => State.Stars.ContainsKey(place.Stage);

    /// <summary>
    /// No party means idle. At the very moment of return the party already counts as finished.
    /// </summary>
    private SearchBaseStatus StatusOf(SearchRules.Base place) =>
        Parties.GetValueOrDefault(place.ID) is not { } party ? SearchBaseStatus.SBS_Idel
        : party.Until > World.Clock.Now ? SearchBaseStatus.SBS_Searching
        : SearchBaseStatus.SBS_Finished;

    /// <summary>Nobody searches two bases at once.</summary>
    private IEnumerable<Card> FreeFor(SearchRules.Base place)
    {
        // Includes parties that are back but not yet claimed, so their heroes are free again only
        // after Claim.
        HashSet<int> away = [.. Parties.Values.SelectMany(static party => party.Heroes).Select(static hero => hero.ID)];
        return State.Cards.Where(hero => hero.CardCampType == place.Camp && !away.Contains(hero.ID));
    }

    /// <summary>
    /// EndTime is the number of seconds left, rounded up, and 0 for a base that is idle or
    /// finished.
    /// </summary>
    private SearchBase Describe(SearchRules.Base place) => new()
    {
        BaseID = place.ID,
        DungeonID = place.Stage,
        NeedTime = place.Minutes * 60,
        Status = StatusOf(place),
        EndTime = Parties.GetValueOrDefault(place.ID) is { } party ? Math.Max(0, (int)Math.Ceiling((party.Until - World.Clock.Now).TotalSeconds)) : 0,
        SearchPoint = place.Points,
        IconPosX = place.X,
        IconPosY = place.Y,
        LimitCardCampTypes = [place.Camp],
        Rewards = place.Rewards,
        Cards = Parties.GetValueOrDefault(place.ID)?.Heroes ?? []
    };
}
