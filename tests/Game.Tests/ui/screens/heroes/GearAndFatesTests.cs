/*
 * Follows the ways that lead on from a hero's window, to gear, its making, and fates, and back
 * again. OpenHero waits for the client's data and opens Doom; before or after that, the tests
 * change Ann's state in the world through Change and Tell. Hero is read through CardOf at each use
 * and serves to check what the presses have done. The last test needs no window and checks the sum
 * of fates by itself.
 */
using ClientCore;
using Engine;
using World;

namespace Game.Tests;

/// <summary>What leads on from a hero, against the world: their gear, what it is made of, and those whom they belong with.</summary>
public sealed class GearAndFatesTests : WindowTests
{
    private const int Doom = 100021;
    private const int WornSword = 1001001;

    private Card Hero => CardOf(Doom);

    [Fact]
    public void AnEmptyPlaceIsFilledWithWhatIsMadeForIt()
    {
        game.Change("Ann", static state =>
        {
            // No spare gear may lie in the bag, or the empty place could be filled without making
            // anything.
            state.Items.Clear();
            var hero = state.Cards.Find(static c => c.ID == Doom)!;
            (hero.Level, hero.Equipments[0]) = (1, new Card.EquipInfo { CanEquip = true });
        });
        // Nine pieces are one short of the ten that the sword needs.
        Tell("grant 0,5000;8,5,10010010,9");
        OpenHero();
        game.Click("gear");
        game.UntilText("Nothing is worn here.");
        game.Click("make");
        game.UntilText("9/10");
        game.Click("combine");
        game.Click("5_10010010");
        game.UntilText("Currently owned: 9");
        game.Click("whole");
        // Nine and eleven make twenty, enough for two swords. A double click could therefore
        // really make two; "10/10" and the count of one question show that it made one.
        Tell("grant 8,5,10010010,11");
        game.Click("piece0");
        game.UntilText("20/10");
        game.Until(static () => UIManager.Instance.getUI<UGUI_HeroEquipMaterialsUI>("HeroEquipMaterialsUI")!.mCombineButton.IsInteractable);
        // Counts what the client sends, from here on, so that a second request would be seen even
        // if the world refused it.
        var asked = 0;
        GameUpdate.Instance.Client!.OnAsked += question => asked += question is C2S_ItemCombine ? 1 : 0;
        game.DoubleClick("combine");
        game.UntilOpen("GetRewardPromptBoxUI");
        game.UntilText("10/10");
        Assert.Equal(1, asked);
        UIManager.Instance.CloseUI("GetRewardPromptBoxUI");

        game.Click("closeButton");
        game.UntilText("Nothing is worn here.");
        game.Click("0");
        game.UntilText("Equipped   Attack +14   Crit +0.6%");
        game.UntilText("Current Level: 1/");
        Assert.Equal(WornSword, Hero.Equipments[0].item?.ID);

        // What went into a piece isn't lost with it.
        game.Click("onceIntensify");
        game.UntilText("Current Level: 2/");
        // The worn sword gets known values in the world, against which the next one is compared.
        game.Change("Ann", static state =>
        {
            var hero = state.Cards.Find(static c => c.ID == Doom)!;
            (hero.Level, hero.Equipments[0].item!.Attributes) = (5, new() { [MagicAttribute.MA_Attack] = 30, [MagicAttribute.MA_Critical] = 65 });
        });
        // Has the client fetch the card again, since the change above was made on the world's
        // side.
        ClientData.CardsData.getCard(Hero.Index, true);
        Tell("grant 8,0,1001002,1");
        game.Until(static () => ClientData.BagData.equipList.Count > 0);
        // Goes to another place and back, so that the first place is shown with the new sword
        // already in the bag.
        game.Click("1");
        game.Click("0");
        UIManager.Instance.getUI<UGUI_HeroEquipUI>("HeroEquipsUI")!.ClickBetter();
        // The difference is taken from the old values, 30 attack and 65 critical (0.65%). The new
        // sword thus gives 30 - 6 = 24 attack and 0.65 + 0.37 = 1.02% crit.
        game.UntilText("Equipped   Crit +0.37%   Attack -6");
        game.UntilText("Reset the old piece under Recycle");
        game.UntilText("Current Level: 1/");
        game.Click("closeButton");
        game.UntilOpen("HeroDetailInfoUI");
    }

    [Fact]
    public void APlaceThatIsBeingFilledIsNotCalledEmpty()
    {
        game.Change("Ann", static state => state.Cards.Find(static c => c.ID == Doom)!.Equipments[1] = new Card.EquipInfo { SlotIndex = 1, CanEquip = true });
        Tell("grant 8,1,2001001,1");
        OpenHero();
        game.Click("gear");
        game.UntilText("Current Level: 1/");
        Assert.Null(Hero.Equipments[1].item);
        // With the answer held back, time passes between putting the piece on and hearing of it,
        // which is the moment this test looks at.
        game.Order("delay 0.3");
        game.HasPromptAnswers = false;
        game.Click("1");
        // The check stands inside the condition so that it is made on each look while waiting, not
        // just at the end.
        game.Until(() =>
        {
            Assert.DoesNotContain("Nothing is worn here.", game.Texts);
            return Hero.Equipments[1].item is not null;
        });
        game.UntilText(Hero.Equipments[1].item!.Name);
    }

    [Fact]
    public void FatesLeadToTheHeroesWhoAreMissing()
    {
        OpenHero();
        game.Click("fates");
        game.UntilText("Fates unlock at Lv.7.");
        Tell("level 9");
        game.Until(static () => Global.player!.Level == 9);
        game.Click("fates");
        game.UntilOpen("HeroCombinationUI");
        game.UntilText("Gained at present HP:");
        // The missing hero is pressed at the middle of their picture on the canvas, as a finger
        // would, so the picture really has to take the press.
        var missing = UIManager.Instance.getUI<UGUI_HeroCombinationUI>("HeroCombinationUI")!.heroCombinationDetail[1].heros[1].Get<Rect>()!;
        var middle = missing.PointToCanvas(missing.Area.Center);
        game.Click(middle.X, middle.Y);
        game.UntilText("Shards");
        // Kept so that the steps "next" and "before", and then the way back, can be seen to end at
        // this same hero.
        var other = UGUI_HeroUIBase.mHandBookInfo!;
        Assert.False(UGUI_HeroUIBase.mIsHaveCard);
        game.UntilText(other.tmpTemplate.Name);
        game.Click("fatesButton");
        game.Click("next");
        game.Click("before");
        game.UntilText(other.tmpTemplate.Name);
        game.Click("closeButton");
        game.UntilOpen("HeroDetailInfoUI");
        game.UntilText(other.tmpTemplate.Name);
        Assert.False(UIManager.Instance.getUI<UGUI_HeroDetailInfoUI>("HeroDetailInfoUI")!.mBattlePoint.IsActive);
    }

    [Theory]
    [InlineData("evolution", "fates", false)]
    [InlineData("fame", "fates", false)]
    [InlineData("fame", "gear", false)]
    [InlineData("spirit", "gear", false)]
    [InlineData("evolution", "gear", true)]
    public void BackWithAnotherHeroThePageStaysOnlyWhereHeHasIt(string page, string way, bool stays)
    {
        Tell("level 60");
        // Six stars open the pages that need them for Doom, but not for the other heroes.
        game.Change("Ann", static state => state.Cards.Find(static c => c.ID == Doom)!.Star = 6);
        OpenHero();
        game.Click(page);
        game.Click(way);
        // By way of the fates it turns on until a hero appears whom the player doesn't own; by way
        // of the gear a single step to another owned hero will do.
        do
            game.Click("next");
        while (way == "fates" && UGUI_HeroUIBase.mIsHaveCard);
        game.Until(static () => !UGUI_HeroUIBase.mIsHaveCard || UGUI_HeroUIBase.currentCard!.ID != Doom);
        game.Click("closeButton");
        game.UntilOpen("HeroDetailInfoUI");
        // The attributes are the page to fall back on, so they show exactly when the chosen page
        // could not stay.
        Assert.Equal(!stays, UIManager.Instance.getUI<UGUI_HeroDetailInfoUI>("HeroDetailInfoUI")!.heroAttributes.Object.IsActive);
    }

    /// <summary>
    /// A fate reads as attribute, value and who is there, with the hero first; 1000 stands for 10%.
    /// Two of three bring half (5%), three of four bring 7.5%, and one of three about 3%. "011"
    /// brings nothing because the hero is missing. Fates of one attribute add up: 10% and 5% make
    /// 15%.
    /// </summary>
    [Theory]
    [InlineData("Attack 1000 110", "Attack: 5%")]
    [InlineData("Attack 1000 1110", "Attack: 7.5%")]
    [InlineData("Attack 1000 10", "Attack: 5%")]
    [InlineData("Attack 1000 011", "")]
    [InlineData("Attack 1001 100", "Attack: 3%")]
    [InlineData("Attack 1000 111,PhysicsDefense 150 11,Attack 500 11", "Attack: 15%/PDEF: 1.5%")]
    [InlineData("AttackSpeed 250 11", "Speed: 2.5")]
    [InlineData("StealLife 250 11", "Steal Life: 2.5%")]
    public void FatesBringAShareForThoseWhoAreThere(string fates, string lines)
    {
        // The flag at position i stands for the card Doom + i, so "110" means that Doom and the
        // next one are there and the third is not.
        var relations = fates.Split(',').Select(static f => f.Split(' ')).Select(static f => new CardRelation
        {
            AttrType = Enum.Parse<MagicAttribute>("MA_" + f[0]), AttrValue = int.Parse(f[1]), Cards = new(f[2].Select(static (there, i) => KeyValuePair.Create(Doom + i, there == '1'))),
        });
        Assert.Equal(lines, string.Join('/', UGUI_HeroCombinationUI.AdditionsOf(Doom, relations)
            .Select(static a => UGUI_HeroCombinationUI.GetAttributeValueStr(a.Key, (int)a.Value).Replace("+", "").Trim())));
    }

    private void OpenHero()
    {
        // GetCardByID looks in the client's own data, which must have come before the result can
        // be taken as present.
        game.Until(static () => HeadlessGame.HasAllData);
        UIManager.Instance.Open(new ShownHero(ClientData.CardsData.GetCardByID(Doom)!));
        game.UntilOpen("HeroDetailInfoUI");
    }
}
