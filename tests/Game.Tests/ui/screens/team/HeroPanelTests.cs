/*
 * Drives the FormationMainUI window through a staged session and checks what one hero's equipment
 * slots, relations and marks show. The constructor signs in, sets the player to level 22 and gives
 * the shared hero six empty slots. A test then dresses him with Wear, fills the bag from a text
 * such as "0:1001001 4:7002000" and calls Open, which opens the window and plays the server's
 * answer that puts him in place 0. After that, clicks and received messages drive the window, and
 * the checks read its texts, its flags or the question in Message.
 */
using ClientCore;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

/// <summary>The hero beside the main team: what he wears and what he gains by others.</summary>
public sealed class HeroPanelTests : IDisposable
{
    private const int ArtifactLevel = 22;

    private readonly SessionStage game = new();
    /// <summary>
    /// Open sends Index 10 as the member of place 0, the relation messages use the ID as a key, and
    /// the five stars decide the width that the last test measures.
    /// </summary>
    private readonly Card hero = new() { Index = 10, ID = 100021, CardType = Card.Type.T_Magic, CardSubType = Card.SubType.ST_Support, Star = 5 };

    public HeroPanelTests()
    {
        // These are the windows the tests later look up by name with getUI.
        game.AddTestWindows("ItemDetailUI", "ItemBagUI", "MasterUI", "HeroDetailInfoUI");
        game.SignIn();
        Global.player = new Player { Level = ArtifactLevel };
        // The opening level equals the player's, so he stands exactly on the threshold; a test
        // that wants the system locked sets ArtifactLevel - 1.
        SystemsOnOff.Instance.OnGetInfos([new() { TypeID = ESystemOnOffType.SOFT_Halidom, OpenLevel = ArtifactLevel }], [], []);
        // Wear looks slots up by item type and changes them in place, so all six entries have to
        // exist before it runs.
        for (var slot = 0; slot < 6; slot++)
            hero.Equipments[slot] = new Card.EquipInfo { SlotIndex = slot, CanEquip = true };
        ClientData.CardsData.Cards.Add(hero);
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The same bag piece 7001000 gives a notice at equip4 but opens the bag at equip5, while
    /// 6002000 gives the notice at equip5. For the masters button three worn pieces are too few and
    /// four are enough.
    /// </summary>
    [Theory]
    [InlineData("equip0", "0:1001001", "", "ItemDetailUI")]
    [InlineData("equip0", "", "0:1001001", "ItemBagUI")]
    [InlineData("equip1", "", "0:1001001", "You do not have enough equipment.")]
    [InlineData("equip4", "", "4:7001000", "A Vemt Cell with attack belongs here.")]
    [InlineData("equip5", "", "4:7001000", "ItemBagUI")]
    [InlineData("equip5", "", "4:6002000", "A Vemt Cell with HP or defence belongs here.")]
    [InlineData("equip5", "", "4:7001000", "Vemt Cell Combine unlocks at Lv.22.", ArtifactLevel - 1)]
    [InlineData("masters", "0:1001001 1:2001001 2:3001001", "", "You need to equip at least four (4) gears to unlock this feature.")]
    [InlineData("masters", "0:1001001 1:2001001 2:3001001 3:4001001", "", "MasterUI")]
    public void APressLeadsToWhatTheSlotHolds(string button, string worn, string bag, string expected, int level = ArtifactLevel)
    {
        Global.player!.Level = level;
        Wear(worn);
        ClientData.BagData.equipList.AddRange(Pieces(bag));
        Open();
        game.Click(button);
        game.Runtime.Advance(0.2);
        // The suffix picks the check: "ItemBagUI" has to be an open window, while a sentence only
        // has to occur somewhere in the shown texts.
        if (expected.EndsWith("UI"))
            Assert.NotNull(UIManager.Instance.getUI(expected));
        else
            Assert.Contains(expected, string.Join(' ', game.Texts));
    }

    [Fact]
    public void AnEmptySlotNamesWhoeverWearsWhatFitsOutsideTheTeam()
    {
        // The piece lies in the reserve's slot and not in the bag, and Open puts nobody but the
        // hero into the team, so its wearer counts as outside.
        var piece = Pieces("1:2001001").Single();
        Card reserve = new() { Index = 11, ID = 100003, Equipments = { [1] = new() { SlotIndex = 1, item = piece } } };
        ClientData.CardsData.Cards.Add(reserve);
        // The hero stands exactly at the piece's level limit, which is enough to be offered it;
        // one level less, further down, turns the question into a notice.
        hero.Level = piece.LevelLimitation;
        Open();
        game.Click("equip1");
        game.Runtime.Advance(0.2);
        Assert.Equal($"{reserve.Name}, who isn't in your team, wears {piece.Name} Lv.1. Hand it over to {hero.Name}?", Message.Instance.Shown?.Box.szContent);

        // Nobody is asked about what the hero couldn't wear.
        game.Click("cancelBtn");
        hero.Level--;
        game.Runtime.Advance(0.5);
        game.Click("equip1");
        game.Runtime.Advance(0.2);
        Assert.Contains($"{reserve.Name} wears {piece.Name}. {hero.Name} can have it from Lv.{piece.LevelLimitation} on.", game.Texts);
    }

    /// <summary>She takes the hero's place, and he keeps what he wears. Whoever has most for her is asked about, once for all of it.</summary>
    [Theory]
    [InlineData("0:1001001 1:2001001 4:6002000", "", "2:3001001", "", "He, who isn't in your team, wears 3 pieces that fit. Hand them over to her?")]
    [InlineData("0:1001001 1:2001001", "0:1001001", "", "1:2001005", "He, who isn't in your team, wears Worn Ring Lv.1. Hand it over to her?")]
    [InlineData("0:1001001", "", "0:1001001 2:3001001", "0:1001005", "Your bag holds 2 pieces that fit. Hand them over to her?")]
    [InlineData("", "", "0:1001001", "0:1001002", "Another, who isn't in your team, wears Sturdy Sword Lv.1. Hand it over to her?")]
    [InlineData("", "", "4:7004000 4:7002000", "", "Your bag holds Cell of Dawn Lv.1. Hand it over to her?")]
    [InlineData("0:1001002", "0:1001001", "", "", null)]
    [InlineData("0:1001003 1:2001003", "", "2:3001003", "", null, 14)]
    public void ANewcomerIsOfferedWhatFitsAndIsLacking(string former, string worn, string bag, string elsewhere, string? question, int level = 60)
    {
        // Pieces for types the newcomer already wears don't count. In the second row she has type
        // 0, so of the hero's two pieces only the ring is offered. In the third row the bag's two
        // pieces beat the single one on the hero and on the other card.
        Wear(former);
        // She is level 60 unless a row says otherwise; at 14 no question comes, although the hero
        // and the bag hold pieces for slots she has empty.
        Card newcomer = new() { Index = 11, ID = 100003, Level = level, Equipments = Slots(worn) };
        Card other = new() { Index = 12, ID = 100005, Equipments = Slots(elsewhere) };
        ClientData.CardsData.Cards.AddRange([newcomer, other]);
        ClientData.BagData.equipList.AddRange(Pieces(bag));
        Open();
        game.Click("change");
        game.UntilOpen("HeroSetFormationUI");
        var list = UIManager.Instance.getUI<UGUI_HeroSetFormationUI>("HeroSetFormationUI")!;
        // The list gets its cards by a direct call, so the newcomer's cell exists when it is
        // looked up next.
        list.OnGetCards([hero, newcomer]);
        list.onClickSetHero(list.heroGrid.Object.GetInChildren<UGUI_HeroCard>().Single(cell => cell.CardInfo == newcomer));
        game.Receive(new S2C_SetMainTeam { Result = SysError.E_Ok });
        game.Runtime.Advance(0.2);
        // Names become fixed words so that the rows don't depend on card names. When no question
        // is shown the whole chain yields null, which matches the rows that expect null.
        Assert.Equal(question, Message.Instance.Shown?.Box.szContent?.Replace(hero.Name, "He").Replace(newcomer.Name, "her").Replace(other.Name, "Another"));
        // The plain success notice and the question exclude each other.
        Assert.Equal(question is null, game.Texts.Contains("Set successfully."));

        // Only worn types get an entry, unlike the hero's six slots. The type is the key, so two
        // pieces of one type in a text would throw.
        static OrderedDictionary<int, Card.EquipInfo> Slots(string pieces) =>
            new(Pieces(pieces).Select(static item => KeyValuePair.Create((int)item.ItemType, new Card.EquipInfo { SlotIndex = (int)item.ItemType, item = item })));
    }

    [Fact]
    public void SlotsTellOfSetsOfRoomForStarsOfWhatIsBetterAndOfWhatWasForgotten()
    {
        // Types 3 and 5 stay empty on purpose: their prompts below come from what the bag holds.
        Wear("0:1001004 1:2001003 2:3001003 4:6002000");
        (hero.Level, hero.Equipments[0].item!.Star, hero.Equipments[1].item!.EnchantLevel) = (45, 2, 2 * ArtifactLevel);
        ClientData.BagData.equipList.AddRange(Pieces("0:1001004 2:3001005 3:4001001 4:7002000"));
        var slots = Open().mEquips;

        // The arrays run from slot 0 to 5. Slot 1, enchanted to 2 * 22 = 44, has the rise flag but
        // no prompt, while slot 2 has both.
        Assert.Equal([false, true, true, false, false, false], slots.Select(static s => s.mUpdateFlag_rise!.IsActive));
        Assert.Equal([true, false, true, true, false, true], slots.Select(static s => s.canLevelUpImagePrompt!.IsActive));
        // Two of five stars are set, so two stars and three holes are expected; inactive children
        // of the grid are left out of the count.
        Assert.Equal(["star", "star", "starHole", "starHole", "starHole"],
            slots[0].mStarsGrid!.Object.Children.ToArray().Where(static c => c.IsActive).Select(static c => c.Name));
    }

    /// <summary>
    /// At 21 the place shows "Lv.22"; at 22 it is open and the text is gone.
    /// </summary>
    [Theory]
    [InlineData(ArtifactLevel - 1, true)]
    [InlineData(ArtifactLevel, false)]
    public void ALockedPlaceTellsTheLevelThatOpensIt(int level, bool isTold)
    {
        Global.player!.Level = level;
        Open();
        Assert.Equal(isTold, game.Texts.Contains($"Lv.{ArtifactLevel}"));
    }

    [Fact]
    public void AFateLeadsToWhatItTakes()
    {
        Open();
        game.Receive(new S2C_GetCardRelation { Relation = [new() { Name = "Fire", Cards = { [1] = false } }] });
        game.Click("crelation");
        game.Runtime.Advance(0.2);
        Assert.NotNull(UIManager.Instance.getUI("HeroDetailInfoUI"));
    }

    [Fact]
    public void AFateIsCelebratedOnceItIsActive()
    {
        var window = Open();
        // The name waits in the manager until an answer shows the relation as active. The inactive
        // answer has to leave it there, and the active one removes it and lights the line's
        // effect.
        RelationActiveManager.Instance.AddNewRelation(["Fire"]);
        Tell(isActive: false);
        Assert.True(RelationActiveManager.Instance.IsHave("Fire"));
        Tell(isActive: true);
        Assert.False(RelationActiveManager.Instance.IsHave("Fire"));
        Assert.True(Line().combinatioEffect!.IsActive);
        game.Receive(new S2C_GetEquipRelations { Relations = [new() { Name = "Ice" }] });
        game.Runtime.Advance(2);
        Assert.Equal(["Fire", "<color=#777777>Ice</color>"], Lines().Select(static l => l.combinatioName!.Text));
        // Without a hero no relation line may remain.
        window.setHero(null);
        game.Runtime.Advance();
        Assert.Empty(Lines());

        // The hero's own entry is true in both cases, so card 1 alone decides whether the relation
        // is complete.
        void Tell(bool isActive) => game.Receive(new S2C_GetCardRelation { Relation = [new() { Name = "Fire", Cards = { [hero.ID] = true, [1] = isActive } }] });
        UGUI_HeroCombinationBrief Line() => Lines().Single();
        IEnumerable<UGUI_HeroCombinationBrief> Lines() => window.mCombinationGrid.Object.GetInChildren<UGUI_HeroCombinationBrief>();
    }

    [Fact]
    public void TheMarksTellHowAHeroFightsWhileTheyAreHeld()
    {
        var window = Open();
        // Each star takes 29 units, so five make 145.
        Assert.Equal(5 * 29, window.mHeroStars.Rect.Size.X);
        window.mTypeAreaPointDown();
        Assert.Contains("Magic Attack-Type", game.Texts);
        window.mTypeAreaPointUp();
        Assert.DoesNotContain("Magic Attack-Type", game.Texts);
    }

    /// <summary>
    /// Each piece is "type:ID", and its position in the text goes into the item too. Removing empty
    /// entries makes an empty text yield no items; otherwise int.Parse would throw. The sequence is
    /// lazy, so enumerating it again creates new items.
    /// </summary>
    private static IEnumerable<Item> Pieces(string text) => text.Split(' ', StringSplitOptions.RemoveEmptyEntries)
        .Select(static piece => piece.Split(':')).Select(static (piece, i) => new Item((Item.Type)int.Parse(piece[0]), int.Parse(piece[1]), 1, i, 0, 1, 0, 0, 0, false));

    /// <summary>
    /// A piece goes to the slot numbered like its type, so a second one of the same type replaces
    /// the first.
    /// </summary>
    private void Wear(string pieces)
    {
        foreach (var item in Pieces(pieces))
        {
            var slot = hero.Equipments[(int)item.ItemType];
            (slot.item, slot.Equiped, slot.CanEquip) = (item, true, false);
        }
    }

    private UGUI_FormationMainUI Open()
    {
        var window = game.Open<UGUI_FormationMainUI>("FormationMainUI");
        // Place 0 holds the hero and the other five hold -1, which means empty.
        game.Receive(new S2C_GetMainTeam { Infos = [.. Enumerable.Range(0, 6).Select(i => new Player.MainTeamSlotInfo { SlotIndex = i, CardIndex = i == 0 ? hero.Index : -1 })] });
        game.Look();
        return window;
    }
}
