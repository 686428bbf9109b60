/*
 * Makes the stages of the city search playable as a kind of dungeon. The search's own start and
 * finish messages are turned into the general ones and handed to Battles, and the answers are
 * copied back. The overrides hold what is special here: Check wants an open search, a reached
 * stage and a ticket, and Finish takes the ticket, pays points and experience and reports the
 * victory to the tasks. BeginAnew clears the stages when CitySearch starts a round.
 */
using System.Numerics;
using ClientCore;
using static ClientCore.Dungeon.StartResult;

namespace World;

/// <summary>The stages that lead through the city. Each victory takes a ticket and brings points, more with the hero who knows the way.</summary>
public sealed class SearchStages(Resident player) : DungeonMode(player)
{
    private static readonly NReward ticket = new(AttributeType.AT_VesmarSearchTicket, 1);

    public override IReadOnlyList<Dungeon.Type> Types { get; } = [Dungeon.Type.T_VesmarSearch];

    internal List<Dungeon.MetaData> All =>
    [
        .. Rules.Stages.Select(stage =>
        {
            var dungeon = DungeonSet.Instance.getDungeon(stage.ID);
            var told = Describe(dungeon);
            // The icon's name must be a plain number, or the parse throws.
            told.Icon = int.Parse(dungeon.DungeonIcon);
            return told;
        })
    ];

    private CitySearch Search => Player.Feature<CitySearch>();

    private SearchRules Rules => Search.Rules!;

    /// <summary>They are a match for whoever comes, and harder from one to the next.</summary>
    public override int LevelOf(Dungeon dungeon) => Find(dungeon)?.LevelFor(State.Player.Level) ?? State.Player.Level;

    protected override bool HasStars => true;

    /// <summary>
    /// Looks for a ticket without taking it; Finish does that. The team plays no part, which is why
    /// StillCounts can pass an empty one.
    /// </summary>
    public override Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team) =>
        !Search.IsOpen || Find(dungeon) is null || !IsReached(dungeon) ? SR_NotOpen
        : Player.Has(ticket) < 1 ? SR_NoEnoughChallgenNum
        : SR_Ok;

    /// <summary>
    /// A preview without a team, so it shows the points without the guide's bonus.
    /// </summary>
    public override List<Reward> ExtrasOf(Dungeon dungeon) => Find(dungeon) is { } stage ? [.. Worth(stage, []), .. base.ExtrasOf(dungeon)] : [];

    /// <summary>A battle that outlasts the search, or the last ticket, brings nothing.</summary>
    public override bool StillCounts(Dungeon dungeon) => Check(dungeon, []) == SR_Ok;

    public override Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        // A defeat costs no ticket and counts for no task.
        if (!result.Win)
            return Nothing(team);
        Player.Spend(ticket);
        var settlement = base.Finish(dungeon, team, result);
        // Points and experience go to the front of the rewards. The stage must be one of the
        // rules' own, which Check tests.
        settlement.Rewards.InsertRange(0, Player.Grant(Worth(Find(dungeon)!, team)));
        // Each set bit is a condition met: flags of binary 101 make two, which falls short when
        // the stage has three stars.
        var hasAllStars = BitOperations.PopCount(result.ConditionFlags) >= ScriptOf(dungeon).Stars.Count;
        // Asked once for each task, so one victory can move several tasks on by one each.
        Search.Note(task => task.Type switch
        {
            VesmarSearch.TaskType.TT_PassDungeon => true,
            VesmarSearch.TaskType.TT_PassSpecifyDungeon => task.Of == dungeon.ID,
            VesmarSearch.TaskType.TT_PassSpecifyDungeonWith3Star => task.Of == dungeon.ID && hasAllStars,
            VesmarSearch.TaskType.TT_UseCardTypeOnlyPassDungeon => team.All(hero => (int)hero.CardCampType == task.Of),
            VesmarSearch.TaskType.TT_UseSpecialCardPassDungeon => team.Any(hero => hero.ID == task.Of),
            _ => false
        });
        return settlement;
    }

    /// <summary>Closes all stages but the first.</summary>
    internal void BeginAnew()
    {
        // Clears both the stars and the claim mark, so that neither carries over into the new
        // round.
        foreach (var stage in Rules.Stages)
        {
            State.Stars.Remove(stage.ID);
            State.Claimed.Remove(FirstOf(stage.ID));
        }
    }

    private S2C_StartVesmarSearchDungeon Start(C2S_StartVesmarSearchDungeon request)
    {
        // Keeps dungeons of other kinds from being started through this message.
        if (DungeonSet.Instance.getDungeon(request.DungeonID).DungeonType != Dungeon.Type.T_VesmarSearch)
            return new S2C_StartVesmarSearchDungeon { Result = SR_NotOpen, DungeonID = request.DungeonID };
        // Check and the other rules apply through Battles; this method adds the effects of the
        // technologies to the answer.
        var begun = Player.Feature<Battles>().Start(new C2S_StartDungeon { DungeonID = request.DungeonID, CardIndex = request.CardIndex });
        return new S2C_StartVesmarSearchDungeon
        {
            Result = begun.Result,
            DungeonID = begun.DungeonID,
            TimeLimitation = begun.TimeLimitation,
            Conditions = begun.Conditions,
            Technologies = Player.Feature<SearchTechnologies>().Effects,
            BattleData = begun.BattleData
        };
    }

    private S2C_FinishVesmarSearchDungeon Finish(C2S_FinishVesmarSearchDungeon request)
    {
        // The cast relies on Battles answering with the general finish message; any other reply
        // type would throw.
        var done = (S2C_FinishDungeon)Player.Feature<Battles>().Finish(new C2S_FinishDungeon
        {
            Win = request.Win,
            ConditionFlags = request.ConditionFlags,
            BattleUUID = request.BattleUUID,
            SceneObjDestroyed = request.SceneObjDestroyed
        });
        return new S2C_FinishVesmarSearchDungeon { Ok = done.Ok, Win = done.Win, BattleUUID = done.BattleUUID, Settlement = done.Settlement };
    }

    /// <summary>
    /// Null for a world without the search as well as for a dungeon that is not among its stages.
    /// </summary>
    private SearchRules.Stage? Find(Dungeon dungeon) => Search.Rules?.Stages.Find(stage => stage.ID == dungeon.ID);

    private List<Reward> Worth(SearchRules.Stage stage, IEnumerable<Card> team)
    {
        // Takes the round from Life, so the guide is that of the current one.
        var guide = CitySearch.GuideOf(Rules, Search.Life.Round);
        // The guide raises the points but not the experience, and fractions are cut off: 30 points
        // at a rate of 1.25 make 37.
        var points = team.Any(hero => hero.ID == guide) ? (int)(stage.Points * Rules.GuideRate) : stage.Points;
        return [new NReward(AttributeType.AT_VesmarSearchPoint, points), new NReward(AttributeType.AT_VesmarSearchExperience, stage.Experience)];
    }
}
