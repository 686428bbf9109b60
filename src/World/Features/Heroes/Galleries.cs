/*
 * Turns the progress of heroes into bonuses for all heroes of the player. The rules arrange
 * galleries in tiers, and a stage of a gallery can be activated once its heroes have reached a
 * star or a renown level. Activating it adds a key to State.Claimed; Points sums the active
 * stages, and enough points let milestones be claimed under keys of their own. Locks, scores and
 * hints are worked out anew from those keys, the heroes and the rules, and Strengthen reads the
 * same keys to hand out the bonuses.
 */
using ClientCore;
using static ClientCore.HallOfFame;
using Achievement = ClientCore.HallOfFame.Achievement;
using Handbook = ClientCore.HallOfFame.Handbook;

namespace World;

/// <summary>The hall of fame: heroes who have come far enough together make all of the player's heroes stronger.</summary>
public sealed class Galleries(Resident player) : Feature(player), IStrengthens
{
    /// <summary>
    /// Spaces the book IDs: gallery 7 owns 71 to 80 and gallery 8 begins at 81. An eleventh stage
    /// of gallery 7 would also become 81 and share a claimed key with its neighbour, so a gallery
    /// must not have more stages than this. Another number here would detach the keys that players
    /// have already claimed.
    /// </summary>
    private const int StagesOfAGallery = 10;

    private GalleryRules Rules => World.Content.Get<GalleryRules>("galleries");

    private IEnumerable<Handbook> All => Rules.Tiers.Index().SelectMany(tier => BooksOf((HandbookType)tier.Index));

    private int Points => (int)Stages.Where(IsActive).Sum(static entry => entry.Tier.Stages[entry.Stage].Points);

    /// <summary>What waits in the hall. It is asked after every answer, so nothing is described for it.</summary>
    public WhatCanDoType CanDo => (Rules.Tiers.Index().Any(tier => HasWaiting((HandbookType)tier.Index, tier.Item)) ? WhatCanDoType.WCDT_HallOfFameHandbook : 0)
        | (HasWaitingMilestone ? WhatCanDoType.WCDT_HallOfFameAchievement : 0);

    private bool HasWaitingMilestone
    {
        get
        {
            // Read once for all milestones, because each read of Points walks through the stages
            // again.
            var points = Points;
            return Rules.Milestones.Index().Any(milestone => CanActivate(milestone.Index, milestone.Item, points));
        }
    }

    /// <summary>
    /// The hero itself is not looked at: whoever is passed in gets the same sum, which is why a
    /// claim refreshes everybody.
    /// </summary>
    public void Strengthen(Card hero, Strength strength)
    {
        foreach (var (tier, gallery, stage) in Stages.Where(IsActive))
            strength.AddPoints(BonusOf(gallery, tier.Stages[stage]));
        // A milestone's key comes from its place in the rules, counted from one, so reordering the
        // list would hand claims to other milestones.
        foreach (var milestone in Rules.Milestones.Where((_, i) => Player.HasClaimed(MilestoneKey(i + 1))))
            strength.AddPoints(milestone.Bonus);
    }

    /// <summary>
    /// Attributes adds up the active books only; the bonuses of milestones are described with the
    /// milestones.
    /// </summary>
    private S2C_GetHallOfFameHandbookTypes Describe(C2S_GetHallOfFameHandbookTypes request) => new()
    {
        Types = [.. Rules.Tiers.Index().Select(tier => Describe((HandbookType)tier.Index, tier.Item))],
        Attributes = SumOf(All.Where(book => book.Actived).SelectMany(book => book.MagicAttributes)),
        ActivedBookScore = Points,
        SomeAchiCanActive = HasWaitingMilestone
    };

    private S2C_GetHallOfFameHandbooksByType Describe(C2S_GetHallOfFameHandbooksByType request) =>
        new() { Type = request.Type, Handbooks = [.. BooksOf(request.Type)] };

    private S2C_ActiveHallOfFameHandbook Activate(C2S_ActiveHallOfFameHandbook request)
    {
        S2C_ActiveHallOfFameHandbook reply = new() { BookID = request.BookID, Result = SysError.E_Cannot };
        // The requested ID is only compared with books built here, so an unknown, locked, active
        // or unreached one keeps E_Cannot.
        if (All.Any(book => book.ID == request.BookID && book.CanActive))
            reply.Result = Activate(BookKey(request.BookID));
        return reply;
    }

    private S2C_GetHallOfFameAchievements Describe(C2S_GetHallOfFameAchievements request) => new() { CurScore = Points, Achievements = Milestones() };

    private S2C_ActiveHallOfFameAchievement Activate(C2S_ActiveHallOfFameAchievement request)
    {
        S2C_ActiveHallOfFameAchievement reply = new() { AchiID = request.AchiID, Result = SysError.E_Cannot };
        if (Milestones().Exists(milestone => milestone.ID == request.AchiID && milestone.CanActived))
            reply.Result = Activate(MilestoneKey(request.AchiID));
        return reply;
    }

    /// <summary>
    /// Callers have checked the conditions; this only records the claim. The key goes in first
    /// because Points reads the claimed keys, and the ladder would otherwise keep the score from
    /// before. Strengthen reads them too, so the refresh comes last.
    /// </summary>
    private SysError Activate(string key)
    {
        State.Claimed.Add(key);
        State.Counts[$"ladder {RankSystem.RankType.RT_HallOfFame}"] = Points;
        Player.RefreshAll();
        return SysError.E_Ok;
    }

    private HandbookTypeInfo Describe(HandbookType type, GalleryRules.Tier tier)
    {
        List<Handbook> books = [.. BooksOf(type)];
        // For the first tier UnlockPreType comes out as -1, as no tier precedes it.
        return new HandbookTypeInfo
        {
            Type = type,
            Locked = IsLocked(type),
            CurActivedNum = books.Count(book => book.Actived),
            MaxActivedNum = books.Count,
            LevelLimitation = tier.Level,
            UnlockPreType = type - 1,
            UnlockPreNum = tier.Before,
            SomeCanActive = books.Exists(book => book.CanActive)
        };
    }

    private bool IsLocked(HandbookType type)
    {
        var tier = Rules.Tiers[(int)type];
        // The first tier asks for a level alone, and type > 0 also keeps the index from becoming
        // -1. A later tier needs active stages in the one just before it as well: with Before at
        // 6, five of them leave it locked at any level.
        return State.Player.Level < tier.Level || type > 0 && Stages.Where(IsActive).Count(entry => entry.Tier == Rules.Tiers[(int)type - 1]) < tier.Before;
    }

    private IEnumerable<Handbook> BooksOf(HandbookType type)
    {
        // A requested type may lie outside the tiers and then yields no books. This has to precede
        // IsLocked, which indexes the list directly.
        if (Rules.Tiers.ElementAtOrDefault((int)type) is not { } tier)
            yield break;
        var isLocked = IsLocked(type);
        foreach (var entry in Stages.Where(entry => entry.Tier == tier))
        {
            var (gallery, stage) = (entry.Gallery, tier.Stages[entry.Stage]);
            Handbook book = new()
            {
                ID = IDOf(gallery, entry.Stage),
                Type = type,
                Stage = entry.Stage + 1,
                Score = stage.Points,
                ActiveType = stage.Needs,
                ActiveParam = stage.Least,
                Locked = isLocked,
                Actived = IsActive(entry),
                Cards = [.. gallery.Heroes],
                CardsActived = new(gallery.Heroes.Select(id => KeyValuePair.Create(id, ReachedBy(id, stage.Needs) >= stage.Least))),
                MagicAttributes = BonusOf(gallery, stage)
            };
            // Set after the initializer because it reads the finished book.
            book.CanActive = !isLocked && !book.Actived && book.CardsActived.Values.All(isMet => isMet);
            yield return book;
        }
    }

    private List<Achievement> Milestones()
    {
        var points = Points;
        return
        [
            .. Rules.Milestones.Select((milestone, i) => new Achievement
            {
                ID = i + 1,
                Score = milestone.Points,
                Actived = Player.HasClaimed(MilestoneKey(i + 1)),
                CanActived = CanActivate(i, milestone, points),
                MagicAttributes = milestone.Bonus
            })
        ];
    }

    private bool CanActivate(int index, GalleryRules.Milestone milestone, int points) => points >= milestone.Points && !Player.HasClaimed(MilestoneKey(index + 1));

    /// <summary>
    /// Answers what CanActive answers for the books of a tier, without building them; a change to
    /// the condition belongs in both places.
    /// </summary>
    private bool HasWaiting(HandbookType type, GalleryRules.Tier tier) => Stages.Any(entry => entry.Tier == tier && IsReached(entry) && !IsActive(entry)) && !IsLocked(type);

    private bool IsReached((GalleryRules.Tier Tier, GalleryRules.Gallery Gallery, int Stage) entry)
    {
        var stage = entry.Tier.Stages[entry.Stage];
        return entry.Gallery.Heroes.TrueForAll(id => ReachedBy(id, stage.Needs) >= stage.Least);
    }

    private IEnumerable<(GalleryRules.Tier Tier, GalleryRules.Gallery Gallery, int Stage)> Stages =>
        from tier in Rules.Tiers from gallery in tier.Galleries from stage in Enumerable.Range(0, tier.Stages.Count) select (tier, gallery, stage);

    /// <summary>
    /// A hero whom the player lacks counts as -1, which stays below even a Least of 0, so owning
    /// the hero is part of the condition.
    /// </summary>
    private int ReachedBy(int heroID, HandbookActiveType needs) => State.FindHero(heroID) is not { } hero ? -1
        : needs == HandbookActiveType.HBAT_Star ? hero.Star
        : Player.Feature<Renown>().LevelOf(hero);

    private bool IsActive((GalleryRules.Tier Tier, GalleryRules.Gallery Gallery, int Stage) entry) => Player.HasClaimed(BookKey(IDOf(entry.Gallery, entry.Stage)));

    private static string BookKey(int id) => $"gallery {id}";

    private static string MilestoneKey(int id) => $"fame milestone {id}";

    private static int IDOf(GalleryRules.Gallery gallery, int stage) => gallery.ID * StagesOfAGallery + stage + 1;

    /// <summary>
    /// Times multiplies the gallery's own values: 20 at a stage with Times 3 gives 60. Active
    /// stages are added one by one, so an earlier stage keeps counting beside a later one.
    /// </summary>
    private static OrderedDictionary<MagicAttribute, int> BonusOf(GalleryRules.Gallery gallery, GalleryRules.Stage stage) =>
        new(gallery.Bonus.Select(own => KeyValuePair.Create(own.Key, own.Value * stage.Times)));

    /// <summary>
    /// Two books that give 5 and 7 of one attribute are shown as 12.
    /// </summary>
    private static Dictionary<MagicAttribute, int> SumOf(IEnumerable<KeyValuePair<MagicAttribute, int>> bonuses) =>
        bonuses.GroupBy(bonus => bonus.Key).ToDictionary(kind => kind.Key, kind => kind.Sum(bonus => bonus.Value));
}
