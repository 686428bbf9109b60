/*
 * Walks each way of making a hero stronger and compares what is announced with what really
 * happens. The table of ways turns a name into one or more Way objects: Look asks for the price
 * and gain of the next step, Take carries it out. AWayLeadsToTheTop calls them in this order until
 * the world refuses, granting exactly the price before each step and measuring the hero before and
 * after. Some Looks also prepare the step by feeding or raising heroes, so the order must be kept.
 * Further tests check bonuses outside this pattern.
 */
using ClientCore;
using static ClientCore.MagicAttribute;
using Type = ClientCore.Item.Type;

namespace World.Tests;

/// <summary>
/// Every way in which a hero grows, walked from rags to the highest level of a player of level 60: nothing is free, each step takes the announced price once
/// and gives the hero just what it promised, and no way is worthless or makes the others so. A new way is a row here.
/// </summary>
public sealed class GrowthRoadTests : PlayerTests
{
    private const int Sword = 1001005;
    private const int Stone = 30013;
    private const int AttackArtifact = 6003000;
    private const int DefenceArtifact = 7003000;
    /// <summary>
    /// The first of three kinds of cell with consecutive numbers; Feeding uses the other two to get
    /// on faster.
    /// </summary>
    private const int EnergyCell = 8001008;

    /// <summary>
    /// The names must match those in the rows of the theory, as an unknown one throws. The entries
    /// are functions of the test because the table is static, while the hero and the gear exist
    /// once per test; nothing is equipped or granted until the chosen entry is called.
    /// </summary>
    private static readonly Dictionary<string, Func<GrowthRoadTests, IEnumerable<Way>>> ways = new()
    {
        ["evolving"] = static t => [t.Evolving],
        ["stars of heroes"] = static t => [t.StarsOfHeroes],
        ["enhancing"] = static t => t.Worn.Select(t.Enhancing),
        ["refining"] = static t => t.Worn.Select(t.Refining),
        ["stars"] = static t => t.Worn.Select(t.Stars),
        ["feeding artifacts"] = static t => t.Artifacts.Select(t.Feeding),
        ["refining artifacts"] = static t => t.Artifacts.Select(t.RefiningArtifact),
        ["jewels"] = static t => t.Jewels.Select(t.Polishing),
        ["qualities of special equipment"] = static t => [t.SpecialQualities()],
        ["stars of special equipment"] = static t => [t.SpecialStars()],
        ["spirits"] = static t => [t.Spirit],
        ["fame"] = static t => [t.Fame]
    };

    /// <summary>The hero's power where the way begins.</summary>
    private int rags;

    /// <summary>
    /// Brings player and hero to level 60 and fills slots 0 to 3. The power is noted last, so that
    /// the plain gear counts as rags and not as gain.
    /// </summary>
    public GrowthRoadTests()
    {
        run.World.Commands.Run("level 60");
        Hero.Level = 60;
        for (var slot = 0; slot < 4; slot++)
            Assert.Equal(SysError.E_Ok, Ask<S2C_EquipItem>(() => client.equipItem(Give(slot).Index, Hero.Index, slot)).Result);
        rags = Hero.BattlePoint;
    }

    private Card Hero => me.State.Cards[0];

    /// <summary>
    /// A new list at each call, without the empty slots.
    /// </summary>
    private List<Item> Worn => [.. Hero.Equipments.Values.Select(slot => slot.item).OfType<Item>()];

    /// <summary>Of the best kinds, on the hero.</summary>
    private List<Item> Artifacts
    {
        // Reading this changes the hero: it adds and equips two artifacts in slots 4 and 5, then
        // returns the last two worn pieces. The power in rags was noted before, so putting them on
        // counts towards the gain.
        get
        {
            for (var slot = 4; slot < 6; slot++)
            {
                me.AddItem(Type.T_Halidom, slot == 4 ? AttackArtifact : DefenceArtifact, 1);
                Assert.Equal(SysError.E_Ok, Ask<S2C_EquipItem>(() => client.equipItem(me.State.Items[^1].Index, Hero.Index, slot)).Result);
            }
            return Worn[^2..];
        }
    }

    /// <summary>One of the best in each slot, by turns of each kind.</summary>
    private List<Item> Jewels
    {
        get
        {
            var slots = Ask<S2C_GetCardJewelSlotInfo>(() => client.getCardJewelSlotInfo(Hero.ID)).SlotGroups;
            foreach (var (i, (group, slot)) in slots.SelectMany(group => group.Jewels.Select(slot => (group.Type, slot.SlotIndex))).Index())
            {
                // The kinds repeat after five slots: 16, 26, 36, 46, 56 and then 16 again. A new
                // item goes to the end of the list, where the next line picks it up.
                me.AddItem(Type.T_Jewel, 16 + 10 * (i % 5), 1);
                Assert.Equal(SysError.E_Ok, Ask<S2C_EquipJewel>(() => client.equipJewel(Hero.ID, me.State.Items[^1].Index, group, slot)).Result);
            }
            return [.. me.State.Jewels.Select(jewel => jewel.Item)];
        }
    }

    /// <summary>Levels for a hero with all stars, and the points that come with them.</summary>
    private Way Spirit
    {
        get
        {
            Finish(Hero.ID);
            // Noted again because Finish has just made the hero stronger, which must not count as
            // the gain of this way.
            rags = Hero.BattlePoint;
            // Unspent points come first and are free; without any, the next step is a level paid
            // in materials. Its gain joins the extras of that level with the unions that it
            // completes. Both may name the same attribute, so the values are summed by key: an
            // attack of 10 and one of 5 become 15.
            return new(
                () => HasPoints ? new([], NextPoint.Gain) : new(Info.UpgradeMaterials, Info.ExtraInfo.Where(extra => extra.Level == Info.SpiritLevel + 1)
                    .SelectMany(extra => extra.Attributes).Concat(Unions(Info.SpiritLevel + 1)).GroupBy(gain => gain.Key).ToDictionary(gain => gain.Key, gain => gain.Sum(part => part.Value))),
                () => HasPoints
                    ? Ask<S2C_CardSpiritAttrLevelUpgrade>(() => client.cardSpiritAttrLevelUpgrade(Hero.ID, NextPoint.Kind)).Result
                    : Ask<S2C_CardSpiritUpgrade>(() => client.cardSpiritUpgrade(Hero.ID)).Result);
        }
    }

    private Card.SpiritInfo Info => Ask<S2C_GetCardSpiritInfo>(() => client.getCardSpiritInfo(Hero.ID)).Info;

    /// <summary>
    /// Each point spent is a level of one attribute: with 4 points and levels 2, 1, 0 and 0, one
    /// point is left.
    /// </summary>
    private bool HasPoints => Info.SpiritPoint > Info.AttrInfo.Sum(own => own.CurLevel);

    private (Card.SpiritAttrType Kind, Dictionary<MagicAttribute, int> Gain) NextPoint
    {
        get
        {
            // A NextValue of -1 marks an attribute that can't rise further. First throws when none
            // is left, so this may be read only while a point can still be spent.
            var next = Info.AttrInfo.First(own => own.NextValue != -1);
            // The position in this array is the number of the spirit's attribute type, so the
            // order must follow that enum.
            MagicAttribute[] kinds = [MA_Attack, MA_Life, MA_PhysicsDefense, MA_MagicDefense];
            return (next.Type, new() { [kinds[(int)next.Type]] = next.NextValue - next.Value });
        }
    }

    /// <summary>Galleries whose heroes have come far enough, and what their points bring.</summary>
    private Way Fame
    {
        get
        {
            Finish(Hero.ID);
            rags = Hero.BattlePoint;
            // Nobody else has come far when the hall is seen for the first time.
            var isFirst = true;
            // Look sets these two and Take uses them, so a Take belongs to the latest Look.
            HallOfFame.Handbook? book = null;
            HallOfFame.Achievement? milestone = null;
            return new(
                () =>
                {
                    // A milestone that can be claimed goes before the next gallery; the gain and
                    // Take below prefer it likewise.
                    milestone = Ask<S2C_GetHallOfFameAchievements>(client.getHallOfFameAchievements).Achievements.Find(next => next.CanActived);
                    book = Enumerable.Range(0, 5).SelectMany(tier => Ask<S2C_GetHallOfFameHandbooksByType>(() => client.getHallOfFameHandbooksByType((HallOfFame.HandbookType)tier)).Handbooks)
                        .FirstOrDefault(next => !next.Actived);
                    // The first Look leaves the gallery's heroes as they are, so the first Take is
                    // refused as the theory demands. Later ones finish them, which lets the
                    // gallery be activated.
                    if (!isFirst)
                        book?.Cards.ForEach(Finish);
                    isFirst = false;
                    return new([], new(milestone?.MagicAttributes ?? book?.MagicAttributes ?? []));
                },
                () => milestone is not null ? Ask<S2C_ActiveHallOfFameAchievement>(() => client.activeHallOfFameAchievement(milestone.ID)).Result
                    : book is not null ? Ask<S2C_ActiveHallOfFameHandbook>(() => client.activeHallOfFameHandbook(book.ID)).Result
                    : SysError.E_MaxLevel);
        }
    }

    /// <param name="name">What grows.</param>
    /// <param name="steps">How many steps there are.</param>
    /// <param name="least">What the hero's power gains on the way, in hundredths of that in rags.</param>
    /// <param name="most">The same, so that the other ways stay worth it.</param>
    [Theory]
    [InlineData("evolving", 20, 80, 150)]
    [InlineData("stars of heroes", 5, 40, 80)]
    [InlineData("enhancing", 4 * 119, 80, 150)]
    [InlineData("refining", 4 * 20, 80, 150)]
    [InlineData("stars", 4 * 6, 40, 80)]
    [InlineData("feeding artifacts", 2 * 59, 50, 110)]
    [InlineData("refining artifacts", 2 * 10, 50, 110)]
    [InlineData("jewels", 12 * (19 + 3), 60, 120)]
    [InlineData("qualities of special equipment", 10, 40, 90)]
    [InlineData("stars of special equipment", 5, 10, 40)]
    [InlineData("spirits", 20 * 3, 35, 70)]
    [InlineData("fame", 90 + 11, 50, 100)]
    public void AWayLeadsToTheTop(string name, int steps, int least, int most)
    {
        // Counts over all the ways under one name, for instance over four pieces of gear, as the
        // expected number does too.
        var taken = 0;
        foreach (var way in ways[name](this))
        {
            Empty();
            // Look runs before the first Take because some ways prepare their step in it. Nothing
            // has been granted yet, so this Take must fail; otherwise the step would be free.
            way.Look();
            Assert.NotEqual(SysError.E_Ok, way.Take());
            while (true)
            {
                var offer = way.Look();
                me.Grant(offer.Price);
                // Read after Look, since Look may feed an item or raise other heroes, and that
                // must not count as part of the step.
                var before = Values();
                var result = way.Take();
                // These three answers mean that the way has ended. Any other refusal fails the
                // test below, for example a price that was announced too low.
                if (result is SysError.E_MaxLevel or SysError.E_NoEnoughLevel or SysError.E_Cannot)
                    break;
                Assert.Equal(SysError.E_Ok, result);
                // Just the announced price was granted, so anything left over means that the step
                // took less than it said.
                Assert.Equal((0, 0, 0), (me.State.Player.Gold, me.State.Player.JewelFragment, me.State.Items.Count));
                // Gains of zero are dropped on both sides, and both are sorted because the order
                // of the keys means nothing. A value that fell, or rose unannounced, stays in the
                // second list and fails the test.
                Assert.Equal(
                    offer.Gain.Where(gain => gain.Value > 0).OrderBy(gain => gain.Key),
                    Values().Select(now => KeyValuePair.Create(now.Key, now.Value - before[now.Key])).Where(gain => gain.Value != 0).OrderBy(gain => gain.Key));
                taken++;
            }
        }
        Assert.Equal(steps, taken);
        // The gain in hundredths of the first power, rounded towards zero: from 10,000 to 19,000
        // gives 190 - 100 = 90.
        Assert.InRange(Hero.BattlePoint * 100 / rags - 100, least, most);
        // The player's own power must have followed the hero's through all the steps.
        Assert.Equal(me.Team.Sum(card => card.BattlePoint), me.State.Player.BattlePoint);
    }

    [Fact]
    public void SeveralLevelsAtOnceArePaidOnceAndBringWhatTheySay()
    {
        me.State.Stars[1001005] = 1;
        var sword = Worn[0];
        Empty();
        var price = Ask<S2C_GetEquipEnchantInfo>(() => client.getEquipEnchantInfo(sword.Index)).Info.OneClickPrice;
        // One gold short must leave the level at 1: the levels are bought together or not at all,
        // not as far as the gold reaches.
        me.State.Player.Gold = price - 1;
        Assert.Equal((SysError.E_NoEnoughGold, 1), (Enhance().Result, sword.EnchantLevel));
        me.State.Player.Gold = price;
        var before = Values();
        var answer = Enhance();
        Assert.Equal((SysError.E_Ok, 6, 0), (answer.Result, sword.EnchantLevel, me.State.Player.Gold));
        // The answer tells old and new values of the piece; their difference must be what the hero
        // gained over all five levels.
        Assert.All(Rise(answer.OldAttributes, answer.NewAttributes), gain => Assert.Equal(gain.Value, Values()[gain.Key] - before[gain.Key]));

        S2C_EquipEnchant Enhance() => Ask<S2C_EquipEnchant>(() => client.equipEnchant(sword.Index, true));
    }

    [Fact]
    public void EveryPieceOfASetBringsTheBonusThatIsToldForIt()
    {
        var bonuses = Ask<S2C_GetEquipEnchantInfo>(() => client.getEquipEnchantInfo(Worn[0].Index)).Info.Tiers;
        Assert.Equal(3, bonuses.Count);
        for (var worn = 4; worn > 0; worn--)
        {
            // A fresh Strength at each turn, so that nothing adds up from the turn before.
            Strength strength = new();
            me.Feature<Forge>().Strengthen(Hero, strength);
            // Four pieces bring all three tiers, three bring two, and a single piece none. The
            // comparison takes it that no attribute occurs in two tiers, since Shares has one
            // entry for each.
            Assert.Equal(bonuses.Take(worn - 1).SelectMany(bonus => bonus.Attributes).OrderBy(share => share.Key), strength.Shares.OrderBy(share => share.Key));
            // Takes off the last slot first: with four worn that is slot 3, so slots 0 to 2 stay
            // filled for the next turn.
            Assert.Equal(SysError.E_Ok, Ask<S2C_UnequipItem>(() => client.unequipItem(Hero.Index, worn - 1)).Result);
        }
    }

    [Fact]
    public void FatedPiecesBringWhatIsToldOfThem()
    {
        List<KeyValuePair<MagicAttribute, int>> told =
            [.. Ask<S2C_GetEquipRelations>(() => client.getEquipRelations(Hero.ID)).Relations.Where(static fate => fate.Enabled).SelectMany(static fate => fate.Attributes)];
        var worn = Shares();
        // Relations may bring shares that don't come from gear. Those remain after undressing and
        // are subtracted below.
        me.Feature<Wardrobe>().Undress(Hero);
        var bare = Shares();
        // Without this, an empty list would let the next check pass without comparing anything.
        Assert.NotEmpty(told);
        Assert.All(told.GroupBy(static share => share.Key), kind => Assert.Equal(kind.Sum(static share => share.Value), worn[kind.Key] - bare.GetValueOrDefault(kind.Key)));

        Dictionary<MagicAttribute, int> Shares()
        {
            Strength strength = new();
            me.Feature<Relations>().Strengthen(Hero, strength);
            return strength.Shares;
        }
    }

    [Fact]
    public void SpecialEquipmentWithStarsBringsSkills()
    {
        me.Grant(SpecialGear.RewardOf(SpecialGear.ItemOf(Hero.ID)));
        Assert.Empty(Hero.ExtraSkills);
        me.State.SpecialGear[Hero.ID].Star = 5;
        // The star was written straight into the state, so the hero must be worked out anew before
        // the skills show.
        me.Refresh(Hero);
        Assert.NotEmpty(Hero.ExtraSkills);
        Assert.All(Hero.ExtraSkills, static skill => Assert.NotNull(HeroBook.SkillOf(skill)));
    }

    private Way Evolving => new(
        () =>
        {
            var next = Ask<S2C_GetCardUpgradeInfo>(() => client.getCardUpgradeInfo(Hero.Index)).Info;
            return new(PriceOf(next.Gold, next.Materials), Rise(next.ChangeInfo));
        },
        () => Ask<S2C_CardUpgrade>(() => client.cardUpgrade(Hero.Index)).Result);

    private Way StarsOfHeroes => new(
        () =>
        {
            var next = Ask<S2C_GetCardWakenInfo>(() => client.getCardWakenInfo(Hero.Index)).Info;
            return new(PriceOf(next.Gold, next.Materials), Rise(next.ChangeInfo));
        },
        () => Ask<S2C_CardWaken>(() => client.cardWaken(Hero.Index)).Result);

    /// <summary>
    /// The false in Take asks for a single level. The 0 picks the master of enhancing, where 1
    /// would pick that of refining.
    /// </summary>
    private Way Enhancing(Item piece) => new(
        () =>
        {
            var next = Ask<S2C_GetEquipEnchantInfo>(() => client.getEquipEnchantInfo(piece.Index)).Info;
            return new([new NReward(AttributeType.AT_Gold, next.Price)], WithMaster(Rise(next.OldAttributes, next.NewAttributes), piece, static item => item.EnchantLevel, 0));
        },
        () => Ask<S2C_EquipEnchant>(() => client.equipEnchant(piece.Index, false)).Result);

    /// <summary>A level takes several stones; only the last of them makes the hero stronger.</summary>
    private Way Refining(Item piece) => new(
        () =>
        {
            var next = Info();
            // Feeds stones until the next one would complete the level. If a level needs 100 and a
            // stone gives 30, three go in and 90 is reached; the fourth is left as the price. A
            // second Look finds nothing more to feed, so it changes nothing.
            while (!next.Max && next.CurExperience + next.Options.Find(option => option.ItemID == Stone)!.Experience < next.MaxExperience)
            {
                me.AddItem(Type.T_Material, Stone, 1);
                Assert.Equal(SysError.E_Ok, Feed(piece));
                next = Info();
            }
            return new(
                next.Max ? [] : [new IReward(AttributeType.AT_Item, Type.T_Material, Stone, 1)],
                WithMaster(WithBonuses(Rise(next.OldAttributes, next.NewAttributes), next.ExtraInfo, piece), piece, static item => item.RefiningLevel, 1));

            EquipSystem.RefiningInfo Info() => Ask<S2C_GetEquipRefiningInfo>(() => client.getEquipRefiningInfo(piece.Index)).Info;
        },
        () => Feed(piece));

    private SysError Feed(Item piece) => Ask<S2C_EquipRefining>(() => client.equipRefining(piece.Index, (int)Type.T_Material, Stone, 1)).Result;

    private Way Stars(Item piece) => new(
        () =>
        {
            var next = Ask<S2C_GetEquipUpgradeStarInfo>(() => client.getEquipUpgradeStarInfo(piece.Index)).Info;
            List<Reward> price = [.. next.Materials.Select(need => new IReward(AttributeType.AT_Item, need.ItemType, need.ItemID, need.ItemNum))];
            if (next.SelfCost > 0)
                price.Add(new IReward(AttributeType.AT_Item, piece.ItemType, piece.ID, next.SelfCost));
            // Both sides are turned into points before they are subtracted, each rounded down on
            // its own: with 500 attack, a share of 1,200 gives 60.
            return new(price, Rise(Points(next.OldAttributes), Points(next.NewAttributes)));

            // Stars are announced in ten thousandths of what the piece has when it is new.
            Dictionary<MagicAttribute, int> Points(OrderedDictionary<MagicAttribute, int> shares) =>
                shares.ToDictionary(share => share.Key, share => piece.Template.Attributes[share.Key] * share.Value / 10_000);
        },
        () => Ask<S2C_EquipUpgradeStar>(() => client.equipUpgradeStar(piece.Index)).Result);

    /// <summary>A level takes several energy cells; only the last of them makes the hero stronger.</summary>
    private Way Feeding(Item artifact)
    {
        return new(Look, Feed);

        Offer Look()
        {
            var next = Info();
            // Stops as soon as one of the smallest cells can complete the level; that last cell
            // becomes the price.
            while (next.MaxExperience - next.CurExperience is var missing && missing > WorthOf(EnergyCell))
            {
                // Takes the highest of the three kinds that still falls short of the level. If
                // they gave 10, 50 and 200 and 260 were missing, it would feed 200, then 50, and
                // leave 10.
                me.AddItem(Type.T_Halidom, Enumerable.Range(EnergyCell, 3).Last(id => missing > WorthOf(id)), 1);
                Assert.Equal(SysError.E_Ok, Feed());
                next = Info();
            }
            return next.Max ? new([], []) : new(
                [new IReward(AttributeType.AT_Item, Type.T_Halidom, EnergyCell, 1)],
                WithMaster(Rise(next.CurAttributes, next.NextAttributes), artifact, static item => item.EnchantLevel, 0));
        }

        static int WorthOf(int id) => HalidomSystem.EnchantExtraExp.Instance.getParam(id);

        HalidomSystem.EnchantInfo Info() => Ask<S2C_GetHalidomEnchantInfo>(() => client.getHalidomEnchantInfo(artifact.Index)).Info;

        // Feeds the first item in the bag, so the bag must hold nothing but the cell. An empty bag
        // sends index 0, which brings the refusal that the theory expects before anything is
        // granted.
        SysError Feed() => Ask<S2C_HalidomEnchant>(() => client.halidomEnchant(artifact.Index, [me.State.Items.FirstOrDefault()?.Index ?? 0])).Result;
    }

    private Way RefiningArtifact(Item artifact) => new(
        () =>
        {
            var next = Ask<S2C_GetHalidomRefiningInfo>(() => client.getHalidomRefiningInfo(artifact.Index)).Info;
            List<Reward> price = [new NReward(AttributeType.AT_Gold, next.Gold), .. next.Materials.Select(need => new IReward(AttributeType.AT_Item, need.ItemType, need.ItemID, need.ItemNum))];
            // Some steps also take copies of the artifact itself; these are added to the price as
            // items.
            if (next.SelfCost > 0)
                price.Add(new IReward(AttributeType.AT_Item, artifact.ItemType, artifact.ID, next.SelfCost));
            return new(price, next.Max ? [] : WithMaster(WithBonuses(Rise(next.CurAttributes, next.NextAttributes), next.ExtraInfo, artifact), artifact, static item => item.RefiningLevel, 1));
        },
        () => Ask<S2C_HalidomRefining>(() => client.halidomRefining(artifact.Index)).Result);

    /// <summary>Levels for essence; every five of them take a star first.</summary>
    private Way Polishing(Item jewel)
    {
        return new(
            () =>
            {
                var next = Info();
                // Levels are paid in essence and stars in gold. Look and Take both ask whether a
                // star is due, and as nothing happens between them but the grant, they agree.
                if (!next.NeedUpgradeStar)
                    return new([new NReward(AttributeType.AT_JewelFragment, next.Price)], next.Max ? [] : Rise(next.OldAttributes, next.NewAttributes));
                var star = Ask<S2C_GetJewelUpgradeStarInfo>(() => client.getJewelUpgradeStarInfo(jewel.Index)).Info;
                return new([new NReward(AttributeType.AT_Gold, star.Price)], Rise(star.OldAttributes, star.NewAttributes));
            },
            () => Info().NeedUpgradeStar
                ? Ask<S2C_JewelUpgradeStar>(() => client.jewelUpgradeStar(jewel.Index)).Result
                : Ask<S2C_JewelEnchant>(() => client.jewelEnchant(jewel.Index, false)).Result);

        JewelSystem.EnchantInfo Info() => Ask<S2C_GetJewelEnchantInfo>(() => client.getJewelEnchantInfo(jewel.Index)).Info;
    }

    private Way SpecialQualities()
    {
        // The gear must exist before the first Look, so it is granted while the way is being made.
        // The power in rags was noted before, and so doesn't contain it.
        me.Grant(SpecialGear.RewardOf(SpecialGear.ItemOf(Hero.ID)));
        return new(
            () => Offered(Ask<S2C_GetSpecialEquipmentUpgradeQualityInfo>(() => client.getSpecialEquipmentUpgradeQualityInfo(SpecialGear.ItemOf(Hero.ID))).Info),
            () => Ask<S2C_SpecialEquipmentUpgradeQuality>(() => client.specialEquipmentUpgradeQuality(SpecialGear.ItemOf(Hero.ID))).Result.Result);
    }

    private Way SpecialStars()
    {
        me.Grant(SpecialGear.RewardOf(SpecialGear.ItemOf(Hero.ID)));
        return new(
            () => Offered(Ask<S2C_GetSpecialEquipmentUpgradeStarInfo>(() => client.getSpecialEquipmentUpgradeStarInfo(SpecialGear.ItemOf(Hero.ID))).Info),
            () => Ask<S2C_SpecialEquipmentUpgradeStar>(() => client.specialEquipmentUpgradeStar(SpecialGear.ItemOf(Hero.ID))).Result.Result);
    }

    /// <summary>
    /// At the highest level there is nothing to compare, so the gain stays empty and the refused
    /// Take ends the way.
    /// </summary>
    private static Offer Offered(SpecialEquipmentSystem.UpgradeInfo next) => new(next.Materials, next.MaxLevel ? [] : Rise(next.OldAttributes, next.NewAttributes));

    /// <summary>The last piece to reach a master's next level brings the master's bonus as well.</summary>
    private Dictionary<MagicAttribute, int> WithMaster(Dictionary<MagicAttribute, int> gain, Item piece, Func<Item, int> levelOf, int type)
    {
        // Artifacts and ordinary gear have masters of their own, so a piece is measured only
        // against others of its sort.
        var isArtifact = piece.ItemType == Type.T_Halidom;
        var (needed, isMost, old, next) = isArtifact
            ? Told(Ask<S2C_GetHalidomMasterInfo>(() => client.getHalidomMasterInfo(Hero.Index)).Infos[type])
            : Told(Ask<S2C_GetEquipMasterInfo>(() => client.getEquipMasterInfo(Hero.Index)).Infos[type]);
        // The bonus comes when the slowest piece arrives. If 10 is needed, this piece is at 9 and
        // the others at 10 or more, this step brings it; with another still at 9 it doesn't. The
        // level is read before Take, hence the plus one.
        if (!isMost && levelOf(piece) + 1 == needed && Worn.Where(other => other != piece && other.ItemType == Type.T_Halidom == isArtifact).All(other => levelOf(other) >= needed))
        {
            // Adds to the piece's own gain, as both may raise the same attribute.
            foreach (var (kind, value) in Rise(old, next))
                gain[kind] = gain.GetValueOrDefault(kind) + value;
        }
        return gain;

        // Generic because the two answers differ in their enum type; the tuple gives them one
        // shape.
        static (int, bool, OrderedDictionary<MagicAttribute, int>, OrderedDictionary<MagicAttribute, int>) Told<T>(MasterInfo<T> info) where T : struct, Enum =>
            (info.Value, info.Max, info.OldAttributes, info.NewAttributes);
    }

    private static Dictionary<MagicAttribute, int> WithBonuses(Dictionary<MagicAttribute, int> gain, IEnumerable<LevelBonus> bonuses, Item piece)
    {
        // Picks the bonuses of the level that the step is about to reach, so this must run before
        // Take. The given dictionary itself is changed and returned.
        foreach ((var kind, var value) in bonuses.Where(bonus => bonus.Level == piece.RefiningLevel + 1).SelectMany(bonus => bonus.Attributes))
            gain[kind] = gain.GetValueOrDefault(kind) + value;
        return gain;
    }

    private static List<Reward> PriceOf(int gold, IEnumerable<MaterialInfo> materials) =>
        [new NReward(AttributeType.AT_Gold, gold), .. materials.Select(need => new IReward(AttributeType.AT_Item, need.ItemType, need.ItemID, need.ItemNum))];

    private static Dictionary<MagicAttribute, int> Rise(Card.AttrChangeInfo change) => new()
    {
        [MA_Life] = change.DstLife - change.SrcLife, [MA_Attack] = change.DstAttack - change.SrcAttack,
        [MA_PhysicsDefense] = change.DstPhysicsDefense - change.SrcPhysicsDefense, [MA_MagicDefense] = change.DstMagicDefense - change.SrcMagicDefense
    };

    /// <summary>
    /// An attribute that is new in the second list counts from zero. One that is missing there is
    /// left out, not told as a loss.
    /// </summary>
    private static Dictionary<MagicAttribute, int> Rise(IReadOnlyDictionary<MagicAttribute, int> before, IEnumerable<KeyValuePair<MagicAttribute, int>> after) =>
        after.ToDictionary(value => value.Key, value => value.Value - before.GetValueOrDefault(value.Key));

    /// <summary>What the levels of all spirits together bring to the hero at this one.</summary>
    private IEnumerable<KeyValuePair<MagicAttribute, int>> Unions(int level) => Ask<S2C_GetCardSpiritGraphInfo>(client.getCardSpiritGraphInfo).Info
        .Where(union => union.TotalLevel == level && (union.SubType == Card.SubType.ST_Unknown || union.SubType == Hero.CardSubType)).SelectMany(union => union.Attrs);

    /// <summary>Gives a hero all stars and all fame.</summary>
    private void Finish(int id)
    {
        // Adds the hero when the player doesn't have it yet, so galleries can be completed with
        // heroes that were never won. Refresh comes last, because stars and fame are written
        // straight into the state.
        var hero = me.State.Cards.Find(card => card.ID == id) ?? me.AddCard(id)!;
        hero.Star = 6;
        me.State.Counts[$"fame {id}"] = 10;
        me.Refresh(hero);
    }

    /// <summary>All that the player could pay with.</summary>
    private void Empty()
    {
        // Clears the bag but not what the hero wears, which is kept apart from it.
        me.State.Items.Clear();
        (me.State.Player.Gold, me.State.Player.JewelFragment) = (0, 0);
    }

    /// <summary>
    /// A snapshot of twelve attributes, so one taken before a step stays as it was. A gain
    /// announced for an attribute that isn't listed here would fail the comparison.
    /// </summary>
    private Dictionary<MagicAttribute, int> Values() => new()
    {
        [MA_Life] = Hero.Life, [MA_Attack] = Hero.Attack, [MA_PhysicsDefense] = Hero.PhysicsDefense, [MA_MagicDefense] = Hero.MagicDefense,
        [MA_Critical] = Hero.Critical, [MA_Dodge] = Hero.Dodge, [MA_Hit] = Hero.Hit,
        [MA_CriticalEffect] = Hero.CriticalEffect, [MA_AntiCritical] = Hero.AntiCritical, [MA_StealLife] = Hero.StealLife,
        [MA_DamageAmplify] = Hero.DamageAmplify, [MA_DamageResist] = Hero.DamageResist
    };

    private Item Give(int slot)
    {
        // The slot serves as the item type, and each slot's piece lies a million further on: slot
        // 0 gets 1001005, slot 3 gets 4001005.
        me.AddItem((Type)slot, Sword + 1_000_000 * slot, 1);
        return me.State.Items[^1];
    }

    /// <param name="Look">What the next step takes, and what the hero gains by it.</param>
    /// <param name="Take">Takes the step.</param>
    private sealed record Way(Func<Offer> Look, Func<SysError> Take);

    /// <summary>
    /// An empty Price means that the step is free or that the way has ended; Take tells which. Gain
    /// may hold zeros, which the theory drops.
    /// </summary>
    private sealed record Offer(IEnumerable<Reward> Price, Dictionary<MagicAttribute, int> Gain);
}
