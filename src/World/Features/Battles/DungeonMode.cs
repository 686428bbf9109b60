using System.Numerics;
using ClientCore;

namespace World;

/// <summary>
/// The rules of some kinds of dungeons. All of them are started and finished by <see cref="Battles"/>, which asks the
/// mode whose <see cref="Types"/> names the dungeon's kind.
/// </summary>
public abstract class DungeonMode(Resident player) : Feature(player)
{
    /// <summary>What a dungeon can be won with.</summary>
    internal const int AllStars = 3;
    private const int NoLimit = -1;

    public abstract IReadOnlyList<Dungeon.Type> Types { get; }

    /// <summary>Whether the player may start the dungeon now.</summary>
    public abstract Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team);

    /// <summary>How often the dungeon can still be won today; −1 for always.</summary>
    public virtual int AttemptsLeft(Dungeon dungeon) => dungeon.ChallengeNum < 1
        ? NoLimit
        : Math.Max(0, dungeon.ChallengeNum - Player.Today($"attempts {dungeon.ID}"));

    /// <summary>
    /// Whether a result still counts. Players pay with a victory, not when the battle begins: whoever has begun several can't
    /// win more of them than there are attempts and stamina for.
    /// </summary>
    public virtual bool StillCounts(Dungeon dungeon) => AttemptsLeft(dungeon) != 0 && State.Player.Vitality >= dungeon.VitalityNeed;

    /// <summary>The level of the dungeon's monsters.</summary>
    public virtual int LevelOf(Dungeon dungeon) => ScriptOf(dungeon).Level;

    /// <summary>What the next victory may bring besides loot.</summary>
    public virtual List<Reward> ExtrasOf(Dungeon dungeon) => Player.HasClaimed(FirstOf(dungeon.ID)) ? [] : ScriptOf(dungeon).First;

    /// <summary>Books a result that counts, and says what it brought. Called once a battle.</summary>
    public virtual Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        var settlement = result.Win ? Reward(dungeon, team, HasStars ? result : null) : Nothing(team);
        if (result.Win)
            GiveFound(dungeon, result.SceneObjDestroyed, settlement);
        return settlement;
    }

    /// <summary>Whether victories bring stars, and the first one more than the others.</summary>
    protected virtual bool HasStars => false;

    /// <summary>How much more gold and loot this team brings, in ten thousandths.</summary>
    protected virtual int BonusOf(Dungeon dungeon, IReadOnlyList<Card> team) => 0;

    /// <summary>Under which the first victory's reward is claimed.</summary>
    protected static string FirstOf(int dungeon) => $"first {dungeon}";

    /// <summary>Notes the stars of a victory, and gives what there is only once.</summary>
    private void BookStars(Dungeon dungeon, C2S_FinishDungeon result, Dungeon.Settlement settlement)
    {
        var script = ScriptOf(dungeon);
        State.Stars[dungeon.ID] = State.Stars.GetValueOrDefault(dungeon.ID) | result.ConditionFlags & (1u << script.Stars.Count) - 1;
        var level = State.Player.Level;
        if (Player.Claim(FirstOf(dungeon.ID), script.First) is not { } given)
            return;
        var rewards = given.ToLookup(static reward => reward is NReward { Type: AttributeType.AT_Experience });
        settlement.Experience += rewards[true].Cast<NReward>().Sum(static gain => gain.Value);
        settlement.Rewards.AddRange(rewards[false]);
        settlement.PlayerLevelUpNum += State.Player.Level - level;
        settlement.PlayerEndExpPercent = ExperienceShare;
    }

    /// <summary>Whether the dungeon before it was won.</summary>
    protected bool IsReached(Dungeon dungeon) => dungeon.PreDungeonID <= 0 || State.Stars.ContainsKey(dungeon.PreDungeonID);

    protected int StarsOf(Dungeon dungeon) => State.StarsOf(dungeon.ID);

    /// <summary>A dungeon as maps show it.</summary>
    protected Dungeon.MetaData Describe(Dungeon dungeon) => new()
    {
        ID = dungeon.ID,
        CurChallengeNum = AttemptsLeft(dungeon),
        MaxChallengeNum = dungeon.ChallengeNum,
        CanChallenge = IsReached(dungeon),
        Type = dungeon.DungeonType,
        Star = StarsOf(dungeon),
        StarFlags = State.Stars.GetValueOrDefault(dungeon.ID),
        IsPassed = State.Stars.ContainsKey(dungeon.ID),
        IsBossDungeon = dungeon.DungeonIsBoss == 1,
        IconPosX = dungeon.PosX,
        IconPosY = dungeon.PosY,
        Name = dungeon.Name
    };

    protected DungeonScript ScriptOf(Dungeon dungeon) => ScriptOf(dungeon.ID);

    protected DungeonScript ScriptOf(int dungeon) => World.Content.Get<DungeonScript>($"dungeons/{dungeon}");

    /// <summary>What a victory gives, given to the player.</summary>
    /// <param name="stars">The result whose stars are booked with it.</param>
    protected Dungeon.Settlement Reward(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon? stars = null)
    {
        var share = 10_000 + BonusOf(dungeon, team);
        var events = Player.Feature<WorldEvents>();
        var gold = events.Raise(EventID.GoldRush, (int)((long)dungeon.Gold * share / 10_000));
        var lesson = events.Raise(EventID.Drill, dungeon.CardExperience);
        Player.Change(AttributeType.AT_Vitality, -dungeon.VitalityNeed);
        Player.Change(AttributeType.AT_Gold, gold);
        Player.Change(AttributeType.AT_Honours, dungeon.Honours);

        var settlement = Nothing(team);
        var level = State.Player.Level;
        Player.GainExperience(dungeon.Experience);
        settlement.PlayerLevelUpNum = State.Player.Level - level;
        settlement.PlayerEndExpPercent = ExperienceShare;
        settlement.Experience = dungeon.Experience;
        settlement.CardExperience = lesson;
        settlement.Gold = gold;
        settlement.Honours = dungeon.Honours;

        var drops = Player.Grant(ScriptOf(dungeon).Drops.Where(drop => World.Random.Next(100) < events.Raise(EventID.Harvest, drop.Chance * share / 10_000)).SelectMany(drop => drop.Rewards));
        settlement.Items = [.. drops.OfType<IReward>().Select(ItemOf)];
        var money = drops.OfType<NReward>().ToLookup(drop => drop.Type == AttributeType.AT_Gold);
        settlement.Gold += money[true].Sum(drop => drop.Value);
        settlement.Rewards.AddRange(money[false]);
        if (stars is not null)
            BookStars(dungeon, stars, settlement);

        // Heroes never outgrow the player, so they learn once he has all his experience.
        settlement.CardExpInfo = [.. team.Select(hero => Player.GainExperience(hero, lesson))];
        Player.RefreshBattlePoint();
        return settlement;
    }

    protected static Item ItemOf(IReward reward) => new(reward.ItemType, reward.ItemID, reward.ItemNum, 0, 0, 0, 0, 0, 0, false);

    private float ExperienceShare => (float)State.Player.Experience / State.Player.MaxExperience;

    /// <summary>The settlement of a battle that has brought nothing.</summary>
    public Dungeon.Settlement Nothing(IReadOnlyList<Card> team) => new()
    {
        PlayerBeginExpPercent = ExperienceShare,
        PlayerEndExpPercent = ExperienceShare,
        CardExpInfo = [.. team.Select(hero => Player.GainExperience(hero, 0))]
    };

    /// <summary>What lay hidden in the things that the heroes broke, each once.</summary>
    private void GiveFound(Dungeon dungeon, IEnumerable<int> destroyed, Dungeon.Settlement settlement)
    {
        var objects = ScriptOf(dungeon).Script.OfType<Dungeon.DASceneObj>().LastOrDefault();
        foreach (var found in destroyed.Distinct().Select(id => objects?.Points.GetValueOrDefault(id)).OfType<SceneObjReward>())
        {
            switch (found.RewardType)
            {
                case SceneObjReward.Type.SORT_Gold:
                    settlement.GoldBySceneObj += found.Num;
                    break;
                case SceneObjReward.Type.SORT_Gems:
                    settlement.GemsBySceneObj += found.Num;
                    break;
                case SceneObjReward.Type.SORT_Item:
                    IReward item = new(AttributeType.AT_Item, (Item.Type)found.ItemType, found.ItemID, found.Num);
                    Player.Grant(item);
                    settlement.ItemsBySceneObj.Add(ItemOf(item));
                    break;
            }
        }
        Player.Change(AttributeType.AT_Gold, settlement.GoldBySceneObj);
        Player.Change(AttributeType.AT_Gems, settlement.GemsBySceneObj);
    }
}
