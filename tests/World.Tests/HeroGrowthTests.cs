/*
 * Checks the ways a hero gets stronger: potions, evolution, stars, skills, fame, spirit points,
 * refining and being called by shards. The tests send requests through Ask and compare the answers
 * with me.State, the world's own record of the player. Most first provoke a refusal, then grant
 * exactly what was missing and try again, which also fixes the order in which conditions are
 * checked. Levels, stars and qualities are often written directly to reach a threshold, so steps
 * within a test cannot be swapped freely.
 */
using ClientCore;

namespace World.Tests;

/// <summary>How heroes grow, and what stands in the way.</summary>
public sealed class HeroGrowthTests : PlayerTests
{
    /// <summary>
    /// One of these is worth 100 experience, as the first feeding shows.
    /// </summary>
    private const int SmallPotion = 1001001;

    /// <summary>
    /// Looked up anew at each use, so it shows the current state; values needed for a later
    /// comparison have to be copied first.
    /// </summary>
    private Card Hero => me.State.Cards[0];

    [Fact]
    public void PotionsRaiseAHeroToThePlayersLevelAndNoneIsWasted()
    {
        me.AddItem(Item.Type.T_Experience, SmallPotion, 90);
        var attack = Hero.Attack;
        var team = me.State.Player.BattlePoint;

        var one = Feed(1);
        Assert.Equal((SysError.E_Ok, Hero.Index, 100, 0), (one.Result, one.CardIndex, one.Experience, one.LevelUp));
        Assert.Equal((0f, 100f / Hero.MaxExperience, 99), (one.BeginExpPercent, one.EndExpPercent, Potions()));

        run.World.Commands.Run("level 8");
        // Asks for far more than the 89 left. Three levels bring the hero from 5 to the player's
        // 8, where experience stops at its maximum, and potions beyond that stay in the bag.
        var many = Feed(500);
        Assert.Equal((SysError.E_Ok, 3, 1f), (many.Result, many.LevelUp, many.EndExpPercent));
        Assert.Equal((8, Hero.MaxExperience), (Hero.Level, Hero.Experience));
        Assert.InRange(Hero.Attack, attack + 1, attack * 2);
        Assert.InRange(me.State.Player.BattlePoint, team + 1, team * 2);
        // At least 80 of the original 90 must remain; taking all that were offered would leave
        // none.
        Assert.InRange(Potions(), 80, 95);

        Assert.Equal(SysError.E_CannotGreaterThanPlayer, Feed(1).Result);
        me.RemoveItem(Item.Type.T_Experience, SmallPotion, Potions());
        // The hero is still at the limit, yet the missing potion is reported: the item is checked
        // before the level. The last line finds the unknown card reported first, although potions
        // are missing there too.
        Assert.Equal(SysError.E_InvalidItem, Feed(1).Result);
        Assert.Equal(SysError.E_InvalidItem, Feed(0).Result);
        Assert.Equal(SysError.E_InvalidCard, Feed(1, 99).Result);
    }

    /// <summary>Whatever their life and attack are: heroes of a grade win equally often.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    public void EquallyGrownTheBetterGradeHasTheHigherVemt(int level)
    {
        var grades = HeroBook.Heroes.GroupBy(static hero => Card.GetCardAptitudeInt(hero.Qualifications), hero => HeroBook.Make(hero.ID, level).BattlePoint)
            .OrderBy(static grade => grade.Key).ToList();
        // Compares neighbouring grades in rising order: the strongest hero of the lower one must
        // stay below the weakest of the higher one. Grades without heroes form no group and are
        // skipped.
        Assert.All(grades.Zip(grades.Skip(1)), static pair => Assert.True(pair.First.Max() < pair.Second.Min()));
    }

    /// <summary>Heroes may count for less in a later version, and teams change.</summary>
    [Fact]
    public void AGoalOfVemtThatWasReachedStaysSo()
    {
        me.State.Player.BattlePoint = 3000;
        me.RefreshAll();
        me.State.Player.BattlePoint--;
        me.RefreshAll();
        Assert.InRange(me.State.Player.BattlePoint, 1, 2999);
        // The current value is below 3000 by now, so this progress can't be read from it; the best
        // value reached has to be kept.
        Assert.Equal((3000, 3000), Progress.Of(me, Achievement.Type.T_BattlePoint, 3000));
    }

    [Fact]
    public void EvolutionTakesMaterialsAndKeepsItsPromise()
    {
        var next = Evolution();
        Assert.Equal((false, 2, 300), (next.CanUpgrade, next.LevelLimitation, next.Gold));
        Assert.Equal(SysError.E_NoEnoughMaterial, Evolve().Result);
        // Grants precisely what the preview asks for, so the evolution also proves that the
        // preview names enough.
        me.Grant(next.Materials.Select(need => new IReward(AttributeType.AT_Item, need.ItemType, need.ItemID, need.ItemNum)));
        Assert.True(CardOf().CanUpgrade);

        var grown = Evolve();
        Assert.Equal((SysError.E_Ok, 1), (grown.Result, Hero.Quality));
        // The preview was fetched before evolving; comparing it with the result shows that the
        // player gets the values that were announced.
        Assert.Equal((next.ChangeInfo.SrcAttack, next.ChangeInfo.DstAttack), (grown.Info.SrcAttack, grown.Info.DstAttack));
        Assert.Equal(grown.Info.DstAttack, Hero.Attack);
        Assert.True(grown.Info.DstAttack > grown.Info.SrcAttack);
        Assert.False(CardOf().CanUpgrade);

        // Quality is set by hand to pass over the steps between: at 2 the hero's level is too low,
        // and 21 is the end, where evolving is refused outright.
        Hero.Quality = 2;
        Assert.Equal(SysError.E_NoEnoughLevel, Evolve().Result);
        Hero.Quality = 21;
        Assert.True(Evolution().IsMax);
        Assert.Equal(SysError.E_Cannot, Evolve().Result);
    }

    [Fact]
    public void ShardsRaiseStarsAndSomeStarsRaiseASkill()
    {
        Assert.Equal(SysError.E_NoEnoughMaterial, Awaken().Result);
        me.Grant(Resident.ShardsOf(Hero.ID, 500));
        me.Change(AttributeType.AT_Gold, 500_000);
        var passive = Hero.Skills[3];
        // The first element awakens the hero and keeps the answer in first; the others are read
        // after it, so Star is already 2. A DstSkillID of -1 means that this star raised no skill.
        Assert.Equal((SysError.E_Ok, -1, 2), (Awaken() is var first ? first.Result : default, first.DstSkillID, Hero.Star));
        var second = Awaken();
        // With the third star the fourth skill improves, and its ID moves on by 3.
        Assert.Equal((SysError.E_Ok, passive, passive + 3), (second.Result, second.SrcSkillID, second.DstSkillID));
        Assert.Equal((passive + 3, second.Info.DstLife), (Hero.Skills[3], Hero.Life));
        // The condition itself awakens the hero, so the body sees stars 4, 5 and 6.
        while (Awaken().Result == SysError.E_Ok)
            Assert.InRange(Hero.Star, 4, 6);
        // The loop would also end for lack of shards or gold; asking again makes sure that six
        // stars are the reason.
        Assert.Equal((SysError.E_Cannot, 6), (Awaken().Result, Hero.Star));
    }

    [Fact]
    public void AHeroOfOneTrickLearnsThatOneBetter()
    {
        me.Grant(Resident.ShardsOf(Hero.ID, 500));
        me.Change(AttributeType.AT_Gold, 500_000);
        // Leaves a single skill, so there is no fourth one for the third star to raise.
        Hero.Skills.RemoveRange(1, 3);
        var only = Hero.Skills[0];
        Awaken();
        // This is the second awakening, the one that brings a skill; the improvement must fall on
        // the skill that is left.
        Assert.Equal((SysError.E_Ok, only + 3), (Awaken().Result, Hero.Skills.Single()));
    }

    [Fact]
    public void SkillsFollowTheHerosLevelQualityAndPoints()
    {
        var skill = Hero.Skills[0];
        var before = Skills();
        Assert.Equal((10, 0, 4), (before.SkillPoint, before.NextSkillPointTime, before.Skills.Count));
        var gold = me.State.Player.Gold;
        var power = Hero.BattlePoint;
        // A lesson raises the skill's ID by one, so the ID to send changes with each round. From
        // level 1 to the hero's 5 this makes four lessons.
        for (var level = 1; level < Hero.Level; level++)
            Assert.Equal(SysError.E_Ok, Teach(skill + level - 1));
        // The skill has caught up with the hero's level. The ID it began with no longer belongs to
        // the hero and is rejected as invalid.
        Assert.Equal((SysError.E_NoEnoughLevel, SysError.E_InvalidSkill), (Teach(Hero.Skills[0]), Teach(skill)));
        // Lessons cost 150, 300, 450 and 600 gold, 1500 together, and one of the ten points
        // apiece.
        Assert.Equal((skill + 4, gold - 150 * (1 + 2 + 3 + 4), 6, 4), (Hero.Skills[0], me.State.Player.Gold, me.State.Player.SkillPoint, me.Done(Deed.SkillLessons)));
        Assert.True(Hero.BattlePoint > power);

        // Whoever keeps asking waits no longer than others.
        me.Change(AttributeType.AT_Vitality, -10);
        var stamina = me.State.Player.Vitality;
        // Eleven minutes in steps shorter than one point takes. If asking restarted the wait,
        // nothing would be gained; instead 6 points become 8, and the minute left over shortens
        // the next wait of five to at most 240 seconds.
        foreach (var minutes in new[] { 3, 3, 3, 2 })
        {
            run.World.Clock.Ahead += TimeSpan.FromMinutes(minutes);
            Skills();
        }
        var after = Skills();
        Assert.Equal(stamina + 2, me.State.Player.Vitality);
        Assert.Equal(8, after.SkillPoint);
        Assert.InRange(after.NextSkillPointTime, 200, 240);

        // A high level takes that limit out of the way, so that the missing points, then quality,
        // then materials show up one after another.
        Hero.Level = 30;
        me.Change(AttributeType.AT_SkillPoint, -8);
        Assert.Equal(SysError.E_NoEnoughSkillPoint, Teach(Hero.Skills[0]));
        // The tenth step of the skill asks for a better quality, whatever the hero's level.
        Hero.Skills[0] = skill + 9;
        Assert.Equal(SysError.E_NoEnoughQuality, Teach(Hero.Skills[0]));
        Hero.Quality = 5;
        me.Change(AttributeType.AT_SkillPoint, 5);
        Assert.Equal((5, 5), (Skills().Skills[0].Quality, Skills().Skills[0].Materials.Single().ItemNum));
        Assert.Equal(SysError.E_NoEnoughMaterial, Teach(Hero.Skills[0]));
    }

    [Fact]
    public void FameIsForTheBestAndBringsSkills()
    {
        (Hero.Star, Hero.Level) = (4, 60);
        Assert.Equal(SysError.E_NoEnoughLevel, Rise());
        Hero.Star = 5;
        // Star and level were written directly; the values that follow from them have to be worked
        // out again before they are compared.
        me.Refresh(Hero);
        Assert.Equal(SysError.E_NoEnoughMaterial, Rise());
        me.Grant([new NReward(AttributeType.AT_Gold, 5_000_000), new IReward(AttributeType.AT_Item, Item.Type.T_Material, 103064, 200)]);

        var next = Fame();
        // The first skill comes at level 3, so fame starts with none active though all three are
        // listed.
        Assert.Equal((0, 1, 3, 3), (next.CurLevel, next.NextLevel, next.NextLevelToActiveSkill, next.AllSkills.Count));
        Assert.Equal(Hero.Attack, next.CurMagicAttributes[MagicAttribute.MA_Attack]);
        Assert.Equal(SysError.E_Ok, Rise());
        // next dates from before the rise, so its promised attack can be held against the real
        // one, and its old attack against the gain.
        Assert.Equal(Hero.Attack, next.NextMagicAttributes[MagicAttribute.MA_Attack]);
        Assert.True(Hero.Attack > next.CurMagicAttributes[MagicAttribute.MA_Attack]);
        // One level is already reached; nine more lead to 10, the highest, after which NextLevel
        // is -1.
        for (var level = 1; level < 10; level++)
            Assert.Equal(SysError.E_Ok, Rise());
        Assert.Equal((SysError.E_MaxLevel, -1), (Rise(), Fame().NextLevel));
        Assert.Equal(Fame().CurSkills, Hero.ExtraSkills);
        Assert.All(Hero.ExtraSkills, skill => Assert.NotNull(HeroBook.SkillOf(skill)));

        SysError Rise() => Ask<S2C_CardHallOfFameLevelUpgrade>(() => client.cardHallOfFameLevelUpgrade(Hero.ID)).Result;
        HallOfFame.CardLevelInfo Fame() => Ask<S2C_GetCardHallOfFameLevelInfo>(() => client.getCardHallOfFameLevelInfo(Hero.ID)).Info;
    }

    [Fact]
    public void FameHasToBeWonAndSpiritPointsComeBackForDiamonds()
    {
        Assert.Equal(SysError.E_Cannot, Ask<S2C_ActiveHallOfFameAchievement>(() => client.activeHallOfFameAchievement(1)).Result);
        // Puts one spirit point on the hero's account by hand, enough for the single upgrade that
        // is taken back below.
        me.State.Counts[$"spirit {Hero.ID}"] = 1;
        Assert.Equal(SysError.E_Ok, Ask<S2C_CardSpiritAttrLevelUpgrade>(() => client.cardSpiritAttrLevelUpgrade(Hero.ID, Card.SpiritAttrType.SAT_Life)).Result);
        me.State.Player.Gems = 99;
        // Taking back costs 50 diamonds: 99 become 49. The tuple runs from left to right, so the
        // diamonds are counted after the request.
        Assert.Equal((SysError.E_Ok, 49), (TakeBack(), me.State.Player.Gems));
        // With nothing left to take back the answer is E_Cannot, not a lack of diamonds, and
        // nothing is charged.
        Assert.Equal((SysError.E_Cannot, 49), (TakeBack(), me.State.Player.Gems));

        SysError TakeBack() => Ask<S2C_ResetCardSpiritAttrLevel>(() => client.resetCardSpiritAttrLevel(Hero.ID)).Result;
    }

    [Fact]
    public void RefiningRaisesAptitudeAndValues()
    {
        const int refinable = 100012;
        Assert.Equal(SysError.E_Cannot, Refine(Hero.ID).Result);
        // The preview is given even for a hero the player doesn't have yet.
        Assert.False(Ask<S2C_GetCardRefiningInfo>(() => client.getCardRefiningInfo(refinable)).Info.IsMax);
        var hero = me.AddCard(refinable, 20)!;
        Assert.Equal(SysError.E_NoEnoughMaterial, Refine(refinable).Result);
        me.Grant(new IReward(AttributeType.AT_Item, Item.Type.T_Material, 103064, 1));
        (var aptitude, var life) = (hero.Qualifications, hero.Life);
        var next = Ask<S2C_GetCardRefiningInfo>(() => client.getCardRefiningInfo(refinable)).Info;
        var done = Refine(refinable);
        Assert.Equal((SysError.E_Ok, aptitude, hero.Qualifications), (done.Result, done.PreQualifications, done.CurQualifications));
        // The preview is keyed by the aptitude that would result; a single key means that the
        // outcome is certain.
        Assert.Equal(hero.Qualifications, next.RefiningPreviewInfo.Keys.Single());
        Assert.True(hero.Qualifications > aptitude && hero.Life > life);

        hero.Qualifications = 15;
        me.Grant(Reward.ParseList("0,200000;8,5,103064,20"));
        for (var i = 0; i < 5; i++)
            Assert.Equal(SysError.E_Ok, Refine(refinable).Result);
        // Five refinings of 0.2 lift 15 to exactly 16. Sums of such fractions drift in floating
        // point, so this holds only if results are rounded.
        Assert.Equal(16, hero.Qualifications);

        // Older worlds have kept others: his row may have changed, and not all were rounded.
        me.Feature<Arrival>().Greet();
        // Greet works the aptitude out again and drops the 15 written by hand. One refining and
        // then five make six, and six times 0.2 is the 1.2 above the value read at the start.
        Assert.Equal(MathF.Round(aptitude + 1.2f, 2), hero.Qualifications);

        S2C_CardRefining Refine(int id) => Ask<S2C_CardRefining>(() => client.cardRefining(id));
    }

    [Fact]
    public void ShardsCallAHeroOnce()
    {
        const int missing = 100008;
        var shard = Resident.ShardsOf(missing, 1).ItemID;
        Assert.Equal(SysError.E_NoEnoughMaterial, Combine());
        me.Grant(Resident.ShardsOf(missing, 70));
        // The calls run in this order: the first makes the hero, the second finds him there, and
        // the third names an item that calls nobody.
        Assert.Equal((SysError.E_Ok, SysError.E_Already, SysError.E_InvalidItem), (Combine(), Combine(), Ask<S2C_CardCombine>(() => client.cardCombine(1)).Result));
        // The hero cost 30 of the 70 shards, and the refused second call took none.
        Assert.Equal(40, me.Has(Resident.ShardsOf(missing, 1)));
        Assert.Single(me.State.Cards, card => card.ID == missing);

        SysError Combine() => Ask<S2C_CardCombine>(() => client.cardCombine(shard)).Result;
    }

    /// <summary>
    /// Without a hero the player's first one is fed; another index serves to ask for a card that
    /// doesn't exist.
    /// </summary>
    private S2C_UseExpBottle Feed(int num, int? hero = null) => Ask<S2C_UseExpBottle>(() => client.useExpBottle(hero ?? Hero.Index, SmallPotion, num));

    /// <summary>
    /// The card as the client is told about it, with hints such as CanUpgrade, in contrast to Hero,
    /// which is the world's own.
    /// </summary>
    private Card CardOf() => Ask<S2C_GetCard>(() => client.getCard(Hero.Index)).Card!;

    private CardUpgrade.Info Evolution() => Ask<S2C_GetCardUpgradeInfo>(() => client.getCardUpgradeInfo(Hero.Index)).Info;

    private S2C_CardUpgrade Evolve() => Ask<S2C_CardUpgrade>(() => client.cardUpgrade(Hero.Index));

    private S2C_CardWaken Awaken() => Ask<S2C_CardWaken>(() => client.cardWaken(Hero.Index));

    private S2C_GetCardSkillUpgradeInfo Skills() => Ask<S2C_GetCardSkillUpgradeInfo>(() => client.getCardSkillUpgradeInfo(Hero.Index));

    /// <summary>
    /// Expects the ID the skill has now, not the one it will have after the lesson.
    /// </summary>
    private SysError Teach(int skill) => Ask<S2C_SkillUpgrade>(() => client.skillUpgrade(Hero.Index, skill)).Result;

    /// <summary>
    /// The 1 merely completes the description of the item; the answer is how many the player owns.
    /// </summary>
    private int Potions() => me.Has(new IReward(AttributeType.AT_Item, Item.Type.T_Experience, SmallPotion, 1));
}
