/*
 * Checks the hero card in its three forms: the full byte layout, the short MetaData summary and
 * the JSON of a stored team. The last two carry only part of a card, and the tests expect the
 * rest, such as the name and life of the hero, to be filled in from the tables that WithTables
 * provides. The remaining tests cover the static helpers of Card that turn a quality into border,
 * colour and step, and that find the effect of an equipped artifact.
 */
namespace ClientCore.Tests;

[WithTables]
public class CardTests
{
    /// <summary>
    /// The distinct, mostly rising values show at once which field has moved. Floats 2, 3 and 4
    /// stand between the integers 12 and 13, HalidomEffect 21 takes a single byte (15), and the
    /// three CanDo flags combine to c1000000. The counts and the length of AIPath come before the
    /// path and the lists. Slot 2 ends after its skill 5b000000, while slot 4, which is equipped,
    /// is followed by its item, whose index 99 precedes its type.
    /// </summary>
    [Fact]
    public void AHeroWithEverything() => Golden.Record(
        """
        07000000 29230000 01 02 ff 05 10 00008441 03 3c000000 0000c03f 00000041
        01000000 02000000 03000000 04000000 05000000 06000000 07000000 08000000 09000000 0a000000 0b000000 0c000000
        00000040 00004040 00008040
        0d000000 0e000000 0f000000 10000000 11000000 12000000 13000000 14000000 15 c1000000 06
        02 01 02 01 04 01 'ai/x'
        02 00 01 00 01 5b000000
        04 01 00 01 00
           63000000 04000000 8e230000 01000000 00000000 02000000 02000000 00000000 00000000 00 01
           01000000 1e000000
        1f000000 20000000 01 02000000 03000000 'ab' 'cde' 00000000 21000000
        01 00 01 22000000 29230000 23000000 24000000 25000000 26000000 0300 'axe'
        65000000 66000000
        67000000
        """,
        new Card
        {
            Index = 7,
            ID = TestTables.Hero,
            CardType = Card.Type.T_Magic,
            CardSubType = Card.SubType.ST_Support,
            CardCampType = (Card.CampType)255,
            Star = 5,
            Quality = 16,
            Qualifications = 16.5f,
            RefiningLevel = 3,
            Level = 60,
            AttackRange = 1.5f,
            ViewRange = 8,
            Experience = 1,
            MaxExperience = 2,
            CurLife = 3,
            Life = 4,
            Attack = 5,
            PhysicsDefense = 6,
            MagicDefense = 7,
            DefenseParam = 8,
            Critical = 9,
            CriticalEffect = 10,
            Hit = 11,
            Dodge = 12,
            LifeRecovery = 2,
            AttackSpeed = 3,
            MoveSpeed = 4,
            AntiCritical = 13,
            StealLife = 14,
            ReduceSkillCooldown = 15,
            DamageAmplify = 16,
            DamageResist = 17,
            DamageAmplifyEx = 18,
            DamageResistEx = 19,
            BattlePoint = 20,
            HalidomEffect = 21,
            CanDo = Card.CardCanDo.CCD_Upgrade | Card.CardCanDo.CCD_EquipJewel | Card.CardCanDo.CCD_RefiningExists,
            MaxEquipmentNum = 6,
            AIPath = "ai/x",
            Equipments = new()
            {
                [2] = new() { SlotIndex = 2, CanEquip = true, Skills = [91] },
                [4] = new()
                {
                    SlotIndex = 4,
                    Equiped = true,
                    CanUpgrade = true,
                    item = new(Item.Type.T_Halidom, TestTables.Halidom, 1, 99, 0, 2, 2, 0, 0, false)
                    {
                        Attributes = new() { [MagicAttribute.MA_Attack] = 30 },
                    },
                },
            },
            Tiers =
            [
                new()
                {
                    // Both text lengths come as four-byte integers before the two texts, and the
                    // attributes follow after them. The name of the special equipment has a
                    // two-byte length instead.
                    TierID = 31,
                    SkillID = 32,
                    Name = "ab",
                    Description = "cde",
                    Attributes = new() { [MagicAttribute.MA_Life] = 33 },
                },
            ],
            SpecialEquip = new()
            {
                Valid = true,
                Equiped = true,
                ItemID = 34,
                CardID = TestTables.Hero,
                Star = 35,
                Quality = 36,
                MaxStar = 37,
                MaxQuality = 38,
                Name = "axe",
            },
            Skills = [101, 102],
            ExtraSkills = [103],
        });

    /// <summary>
    /// Life 700, aptitude 13.5 and refining level 2 are not in the summary, and CurLife starts out
    /// equal to Life.
    /// </summary>
    [Fact]
    public void TheHeroTableCompletesASummary()
    {
        Card card = new(new Card.MetaData { Index = 4, ID = TestTables.Hero, Star = 3, Quality = 6, Level = 30 });

        Assert.Equal("Anna Lv.30", $"{card}");
        Assert.Equal((4, 3, 6, 30), (card.Index, card.Star, card.Quality, card.Level));
        Assert.Equal((700, 700, 13.5f, 2), (card.CurLife, card.Life, card.Qualifications, card.RefiningLevel));
        Assert.Equal((1, -1), (card.DefenseParam, card.HalidomEffectState));
    }

    /// <summary>
    /// An aptitude given in the summary wins over the 13.5 that the same hero gets when none is
    /// given.
    /// </summary>
    [Fact]
    public void ARefinedHeroKeepsHisAptitudeInShort() =>
        Assert.Equal(16, new Card(new Card.MetaData { ID = TestTables.Hero, Qualifications = 16 }).Qualifications);

    /// <summary>
    /// Numbers may arrive as strings here: "55" becomes 55 and "14.5" becomes 14.5, while text that
    /// is no number raises a FormatException. Inside a card, "l" is the level, not the life. Name,
    /// camp and life 700 are absent from the JSON, the missing team battle point reads as 0, and
    /// the card has no position, so its Index is -1.
    /// </summary>
    [Fact]
    public void AStoredTeamComesAsJson()
    {
        var team = JsonWire.Read<Team>(
            """
            {"n":"Bo","l":"55","m":[{"i":"9001","t":0,"s":4,"q":11,"qf":"14.5","l":50,"ar":1,"vr":2,"a":3,"pd":4,"md":5,
             "c":6,"ce":7,"h":8,"do":9,"lr":1.5,"as":2.5,"ms":3.5,"ac":10,"sl":11,"rsc":12,"da":13,"dr":14,"daex":15,
             "drex":16,"bp":17,"he":18,"sk":[100,200],"esk":[]}]}
            """);

        var card = Assert.Single(team.Cards);
        Assert.Equal(("Bo", 55, 0), (team.Name, team.Level, team.BattlePoint));
        Assert.Equal((-1, "Anna", Card.CampType.CT_3), (card.Index, card.Name, card.CardCampType));
        Assert.Equal((50, 700, 700, 14.5f), (card.Level, card.CurLife, card.Life, card.Qualifications));
        Assert.Equal((9, 16, 18), (card.Dodge, card.DamageResistEx, card.HalidomEffect));
        Assert.Equal([100, 200], card.Skills);
        Assert.Throws<FormatException>(() => JsonWire.Read<Team>("""{"n":"Bo","l":"many","m":[]}"""));
    }

    /// <summary>
    /// The step in the name is the quality minus the first quality of its colour: green starts at
    /// 1, blue at 5, purple at 10, orange at 16 and red at 21, so 9 gives blue +4 and a step of 0
    /// is left out. The extra points are a separate scale: quality 15 is purple +5 but has 3
    /// points. The border is round at 0, 1 and 16 and thick in the other rows.
    /// </summary>
    [Theory]
    [InlineData(-1, "Thick", 5, 0, "<color=#E33435>red quality +-22</color>")]
    [InlineData(0, "Round", 0, 0, "<color=#FFFFFF>white quality</color>")]
    [InlineData(1, "Round", 1, 0, "<color=#02c530>green quality</color>")]
    [InlineData(3, "Thick", 1, 1, "<color=#02c530>green quality +2</color>")]
    [InlineData(9, "Thick", 2, 3, "<color=#00a2ff>blue quality +4</color>")]
    [InlineData(15, "Thick", 3, 3, "<color=#c236e0>purple quality +5</color>")]
    [InlineData(16, "Round", 4, 0, "<color=#ec6f00>orange quality</color>")]
    [InlineData(21, "Thick", 5, 0, "<color=#E33435>red quality</color>")]
    [InlineData(25, "Thick", 5, 3, "<color=#E33435>red quality +4</color>")]
    public void QualitiesHaveColoursAndSteps(int quality, string border, int band, int points, string name)
    {
        Assert.Equal($"box_Quality_{border}Border0{band}", Card.GetHeroQualityBorderNamePrefix(quality));
        Assert.Equal(band, Card.GetIconQuality(quality));
        Assert.Equal(points, Card.GetHeroQualityExtraPointCount(quality));
        Assert.Equal(name, Card.GetQualityName(quality));
    }

    [Fact]
    public void ArtifactEffectsNeedTheirRefiningLevel()
    {
        Card card = new();
        // Tuple elements are evaluated from left to right, so the out variable is set before it is
        // read as the second element. A card without equipment yields -1 and an empty name.
        Assert.Equal((-1, ""), (Card.getCardContainedMaxEffectID(card, out var effect), effect));

        // The two artifacts differ in their index and in the seventh argument, 1 and 2, which
        // decides the effects they offer.
        card.Equipments[4] = new() { item = new(Item.Type.T_Halidom, TestTables.Halidom, 1, 1, 0, 0, 1, 0, 0, false) };
        card.Equipments[5] = new() { item = new(Item.Type.T_Halidom, TestTables.Halidom, 1, 2, 0, 0, 2, 0, 0, false) };
        Assert.Equal("halo.2", Card.getCardContainEffectID(card, 2));
        Assert.Equal("", Card.getCardContainEffectID(card, 3));
        // The out variable from the first check is used again and must be overwritten by this
        // call.
        Assert.Equal((1, "glow.1"), (Card.getCardContainedMaxEffectID(card, out effect), effect));
    }
}
