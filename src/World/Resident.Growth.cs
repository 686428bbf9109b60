using ClientCore;

namespace World;

public partial class Resident
{
    private static readonly TimeSpan VitalityPause = TimeSpan.FromMinutes(5);

    /// <summary>The shard of a hero.</summary>
    public static IReward ShardsOf(int cardID, int num) =>
        new(AttributeType.AT_Item, Item.Type.T_Fragment, CardTemplate.ShardOf(cardID), num);

    /// <summary>The heroes who enter a battle when nobody chooses others.</summary>
    public List<Card> Team => State.Team;

    /// <summary>Whether the player's level has opened something.</summary>
    public bool HasOpened(SystemOnOffManager.ESystemOnOffType system) => Seen.Player.Level >= World.Content.Get<Unlocks>("unlocks").Levels.GetValueOrDefault(system);

    /// <summary>Whether the player's VIP level brings a privilege.</summary>
    public bool HasPrivilege(SystemOnOffManager.EVipPrivilege privilege) => Seen.Player.VipLevel >= World.Content.Get<Unlocks>("unlocks").VipLevels.GetValueOrDefault(privilege);

    public Card? FindCard(int index) => State.Cards.Find(card => card.Index == index);

    /// <summary>The heroes behind the indexes; none when one of them is wrong, or when there are too many.</summary>
    public List<Card> FindTeam(List<int> indexes, int most)
    {
        var team = State.HeroesAt(indexes.Distinct());
        return team.Count == indexes.Count && team.Count <= most ? team : [];
    }

    /// <summary>Heroes as they go into a battle that three of the main team fight: with what those add who stand behind them.</summary>
    public List<Card> Supported(List<Card> fighters) =>
        BattleSetup.Support(fighters, [.. State.Placed.Where(static place => place.Place >= PlayerState.Fighters).Select(static place => place.Hero).Except(fighters)]);

    /// <summary>A new hero, or null when the player has this one and gets shards.</summary>
    public Card? AddCard(int cardID, int level = 1)
    {
        if (State.FindHero(cardID) is not null)
        {
            Grant(IReward.InPlaceOf(cardID));
            return null;
        }
        var hero = HeroBook.Make(cardID, ++State.LastCardIndex, level, World.Levels);
        State.Cards.Add(hero);
        Refresh(hero);
        Feature<Relations>().Welcome(hero);
        RefreshBattlePoint();
        return hero;
    }

    /// <summary>Works out a hero's values anew. Call it after any change of the hero.</summary>
    public void Refresh(Card hero)
    {
        Strength strength = new();
        foreach (var feature in FeatureTable.Strengthening)
            ((IStrengthens)Feature(feature)).Strengthen(hero, strength);
        HeroBook.Refresh(hero, strength);
    }

    /// <summary>The same for all heroes. Call it after a change of what helps each of them.</summary>
    public void RefreshAll()
    {
        State.Cards.ForEach(Refresh);
        RefreshBattlePoint();
    }

    /// <summary>Stamina and skill points come back by themselves, up to their maximum.</summary>
    public void Recover()
    {
        Feature<Lessons>().Recover();
        State.VitalitySince = Refill(AttributeType.AT_Vitality, State.Player.MaxVitality, VitalityPause, State.VitalitySince);
    }

    /// <summary>Gives as much as has come back by itself, one each pause, and says since when the next one has been on its way.</summary>
    public DateTimeOffset Refill(AttributeType kind, int most, TimeSpan pause, DateTimeOffset since)
    {
        var now = World.Clock.Now;
        var missing = most - Has(new NReward(kind, 0));
        var come = (now - since) / pause;

        // A clock that was ahead and is right again must not hold anything back.
        if (come < 0)
            return now;
        if (come >= missing)
        {
            Change(kind, Math.Max(0, missing));
            return now;
        }
        Change(kind, (int)come);
        return since + (int)come * pause;
    }

    /// <summary>Experience for the player. A new level brings stamina back.</summary>
    public void GainExperience(int amount)
    {
        var player = State.Player;
        var before = player.Level;
        player.Experience += amount;
        while (player.Experience >= player.MaxExperience && player.Level < player.MaxLevel)
        {
            player.Experience -= player.MaxExperience;
            player.Level++;
            player.MaxExperience = World.Levels.PlayerExperience(player.Level);
            player.MaxVitality = Player.MaxVitalityAt(player.Level);
        }
        if (player.Level == player.MaxLevel)
            player.Experience = Math.Min(player.Experience, player.MaxExperience);
        TellExperience();
        if (player.Level == before)
            return;
        Push(new S2C_NotifyModified
        {
            AttrType = ModifiedAttributeType.MAT_Level,
            Value = player.Level - before,
            AbsValue = player.Level
        });
        Change(AttributeType.AT_Vitality, TeamUpgradeSet.Instance.calcLevelUpFinalVality(before, player.Level));
        TellNewUses();
    }

    private void TellExperience() => Push(new S2C_NotifyModified
    {
        AttrType = ModifiedAttributeType.MAT_Experience,
        Value = State.Player.MaxExperience,
        AbsValue = State.Player.Experience
    });

    /// <summary>Experience for a hero, who never outgrows the player.</summary>
    public Card.ExperienceInfo GainExperience(Card hero, int amount)
    {
        Card.ExperienceInfo told = new()
        {
            CardID = hero.ID,
            CardStar = hero.Star,
            CardQuality = hero.Quality,
            BeginExpPercent = (float)hero.Experience / hero.MaxExperience
        };
        hero.Experience += amount;
        while (hero.Experience >= hero.MaxExperience && hero.Level < State.Player.Level)
        {
            hero.Experience -= hero.MaxExperience;
            hero.Level++;
            hero.MaxExperience = World.Levels.HeroExperience(hero.Level);
            told.LevelUpNum++;
        }
        hero.Experience = Math.Min(hero.Experience, hero.MaxExperience);
        if (told.LevelUpNum > 0)
            Refresh(hero);
        told.CurLevel = hero.Level;
        told.EndExpPercent = (float)hero.Experience / hero.MaxExperience;
        return told;
    }

    /// <summary>Tells the strength of the team anew. Call it after any change of the team or its heroes.</summary>
    public void RefreshBattlePoint()
    {
        var team = State.Formations[State.CurrentFormation];
        var points = State.Cards.Where(card => team.Contains(card.Index)).Sum(card => card.BattlePoint);
        var change = points - State.Player.BattlePoint;
        if (change == 0)
            return;
        State.FormerBattlePoint = State.BestBattlePoint;
        State.Player.BattlePoint = points;
        Push(new S2C_NotifyModified { AttrType = ModifiedAttributeType.MAT_BattlePoint, Value = change, AbsValue = points });
    }
}
