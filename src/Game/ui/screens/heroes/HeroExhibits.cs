/*
 * Fills the windows about heroes with made-up data, so that each can be shown without a server.
 * List names the exhibits; each holds an action that runs only when the exhibit is shown, through
 * LiveWindow and Open, which sets up a player first. ShowList builds the collection, and ShowHero
 * opens the details of one hero and hands every page what the server would have answered. Several
 * windows read static fields, so those must be filled before the window that needs them opens.
 * MakeHero and MakeEntry derive varied values from a running index, which keeps the pictures the
 * same each time.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The windows about heroes, with heroes in them.</summary>
public sealed class HeroExhibits : IExhibits
{
    /// <summary>
    /// Entries 18 to 26 of the collection count as owned. ShowList makes the player's cards from
    /// the same rows, so both have to use these two numbers.
    /// </summary>
    private const int FirstOwned = 18;
    private const int Owned = 9;

    /// <summary>
    /// Magic defence stays at 60, so the windows also show a value that doesn't grow.
    /// </summary>
    private static readonly Card.AttrChangeInfo change = new()
    {
        SrcLife = 1809, DstLife = 1918, SrcAttack = 101, DstAttack = 107, SrcPhysicsDefense = 72, DstPhysicsDefense = 76, SrcMagicDefense = 60, DstMagicDefense = 60,
    };

    /// <summary>
    /// Built anew on every read, so a window that changes its fates doesn't affect the next
    /// exhibit. Each mixes heroes marked true and false.
    /// </summary>
    private static List<CardRelation> Fates =>
    [
        new() { Name = "First Watch", AttrType = MagicAttribute.MA_Life, AttrValue = 600, AttrMaxValue = 600, Cards = new() { [100021] = true, [100024] = true, [100061] = false } },
        new() { Name = "Fire and Fury", AttrType = MagicAttribute.MA_Attack, AttrValue = 1000, AttrMaxValue = 1000, Cards = new() { [100021] = true, [100067] = false, [100070] = false } },
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("HeroListingUI", ShowList),
        Exhibit("HeroDetailInfoUI", static () => ShowHero(stars: 2, page: 0)),
        Exhibit("HeroDetailInfoUI evolution", static () => ShowHero(stars: 3, page: 1)),
        Exhibit("HeroDetailInfoUI skills", static () => ShowHero(stars: 1, page: 2)),
        Exhibit("HeroDetailInfoUI stars", static () => ShowHero(stars: 4, page: 3)),
        Exhibit("HeroDetailInfoUI sources", static () =>
        {
            // ShowHero has to come first; opening the same name again is the way to get hold of
            // that window and go on with it.
            ShowHero(stars: 5, page: 3);
            UIManager.Instance.OpenUIAsync("HeroDetailInfoUI", static (_, window) =>
            {
                var pages = (UGUI_HeroDetailInfoUI)window;
                // Goes to the source page first and then hands it the answer that would come from
                // the server.
                pages.clickToFind();
                pages.mSourcePage.onAtlasLoot(new Item.AtlasLoot
                {
                    ItemType = Item.Type.T_Fragment, ItemID = CardTemplate.ShardOf(Global.GameDefaultPlayerHeadIconID), LootShop = Shop.Type.T_Arena, LootCardDraw = true,
                    LootDungeons = [new() { DungeonID = 1001003, Opened = true }, new() { DungeonID = 2001002 }],
                });
            });
        }),
        Grown("evolved", static w =>
        {
            w.heroGrowNormal.HeroEvolution(change);
            // cardUpgradeInfo is static and is set in ShowHero's callback, which therefore has to
            // run before this one.
            w.heroGrowNormal.OfferNext(UGUI_HeroMaterialUI.cardUpgradeInfo!);
        }),
        Grown("new skill", static w =>
        {
            // Takes the second skill as the new one, so the hero needs at least two.
            w.heroGrowRequireSkill.HeroEvolution(UGUI_HeroUIBase.currentCard!.Skills[1], change);
            w.heroGrowRequireSkill.OfferNext(UGUI_HeroMaterialUI.cardUpgradeInfo!);
        }),
        Grown("new star", static w => w.heroRiseStarPanel.HeroRisesStar(change)),
        Grown("new aptitude", static w => w.heroAwaken.HeroQualification(change, 13, 15)),
        Exhibit("HeroDetailInfoUI fame", static () => ShowHero(stars: 5, page: 4)),
        Exhibit("HeroDetailInfoUI aptitude", static () => ShowHero(stars: 5, page: 5, CardsRefineSet.Instance.CardsCanRefineList[0])),
        Exhibit("HeroDetailInfoUI spirit", static () => ShowHero(stars: 6, page: 6)),
        Exhibit("AwakeningUI", static () => UIManager.Instance.OpenUIAsync("AwakeningUI", static (_, window) => ((UGUI_AwakeningUI)window).onGetCardRefiningInfo(new()
        {
            CardID = UGUI_AwakeningUI.curSelectCardID,
            Gold = 11000,
            ChangeInfo = new() { SrcLife = 100, SrcAttack = 100, SrcPhysicsDefense = 100, SrcMagicDefense = 100, DstLife = 200, DstAttack = 200, DstPhysicsDefense = 200, DstMagicDefense = 200 },
            RefiningPreviewInfo = new() { [16.2f] = 1 },
            Materials = [new() { ItemType = Item.Type.T_Material, ItemID = Global.bloodStoneID, ItemNum = 2, ItemNumOwned = 9 }],
        }))),
        Exhibit("HeroCombinationUI", static () =>
        {
            ShowHero(stars: 3, page: 0);
            UIManager.Instance.OpenUIAsync("HeroCombinationUI", static (_, window) =>
            {
                // The details were only needed to set the current hero; they are closed once the
                // second window is there, so that it stands alone.
                UIManager.Instance.CloseUI("HeroDetailInfoUI");
                ((UGUI_HeroCombinationUI)window).onGetCardRelation(0, Fates);
            });
        }),
        Exhibit("HeroMaterialsUI", static () =>
        {
            // Fills the static cardUpgradeInfo that belongs to the materials window.
            ShowHero(stars: 3, page: 1);
            UIManager.Instance.OpenUIAsync("HeroMaterialsUI");
        }),
        Exhibit("HeroMaterialsUI question", static () =>
        {
            ShowHero(stars: 3, page: 1);
            // Pressing the button for evolution brings up the question.
            UIManager.Instance.OpenUIAsync("HeroMaterialsUI", static (_, window) => ((UGUI_HeroMaterialUI)window).onClickEvolve());
        }),
    ];

    /// <summary>
    /// Opens the details on page 1 with a hero of four stars, then lets show put one of the result
    /// panels over it.
    /// </summary>
    private static Exhibit Grown(string what, Action<UGUI_HeroDetailInfoUI> show) => Exhibit($"HeroDetailInfoUI {what}", () =>
    {
        ShowHero(stars: 4, page: 1);
        UIManager.Instance.OpenUIAsync("HeroDetailInfoUI", (_, window) => show((UGUI_HeroDetailInfoUI)window));
    });

    /// <summary>
    /// The action reads the card tables, so it must run inside WithTables and not while the list of
    /// exhibits is being made.
    /// </summary>
    private static Exhibit Exhibit(string name, Action show) => LiveWindow.Exhibit(name, () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action show)
    {
        // Each exhibit gets a new player, so nothing is left over from the one before. It has to
        // be there before show opens a window.
        Global.player = new Player { Level = 50 };
        UIManager.Instance.MakeStanding("UIBackGround");
        show();
    }

    private static void ShowList()
    {
        // Bosses are left out. The order of the table decides which heroes are taken, here and for
        // the owned ones below.
        var heroes = CardTemplateSet.Instance.Cards.Values.Where(static c => c is { IsHero: true, IsBoss: false }).ToList();
        UIManager.Instance.OpenUIAsync("HeroListingUI", (_, window) =>
        {
            UGUI_HandBook.m_HandbookInfo = new Handbook { Cards = [.. heroes.Take(40).Select(MakeEntry)] };
            // Select counts from 0 again after Skip, so entry 18 of the collection becomes hero 0
            // with the highest level.
            ClientData.CardsData.Cards.AddRange(heroes.Skip(FirstOwned).Take(Owned).Select(MakeHero));
            ((UGUI_HeroListingUI)window).Draw();
        });
    }

    private static void ShowHero(int stars, int page, int hero = Global.GameDefaultPlayerHeadIconID)
    {
        // MakeHero gives 1 + i % 6 stars, so stars - 1 yields the wanted number for 1 to 6. The
        // index shapes the rest as well: 4 stars mean i = 3, level 31, quality 15 and 3300 battle
        // points.
        var card = MakeHero(CardTemplateSet.Instance.getCardTemplate(hero), stars - 1);
        // The inner assignment comes first: 420 of 840 makes a bar that is half full.
        card.MaxExperience = 2 * (card.Experience = 420);
        // Static, and set before the window opens. 44 of 80 shards show a price that can't be paid
        // yet. Skills[2] needs a hero with at least three skills.
        UGUI_HeroFragmentSource.mInfo = new CardWaken.Info
        {
            Gold = 25000,
            Materials = [new MaterialInfo { ItemNumOwned = 44, ItemNum = 80 }],
            Skills = [new CardWaken.SkillInfo { Star = 5, SrcSkillID = card.Skills[2], SkillID = card.Skills[2] + 5 }],
        };
        // The callback fills every page, not just the chosen one, so changing the tab in the
        // exhibit finds no empty page.
        UIManager.Instance.Open(new ShownHero(card) { defaultIndexSubSelect = page }, (_, window) =>
        {
            var pages = (UGUI_HeroDetailInfoUI)window;
            // Three materials, 30001 to 30003, with 14 owned of 12 needed, so that evolution is
            // possible.
            UGUI_HeroMaterialUI.cardUpgradeInfo = new CardUpgrade.Info
            {
                CanUpgrade = true,
                Gold = 12000,
                ChangeInfo = change,
                Materials = [.. Enumerable.Range(30001, 3).Select(static id => new MaterialInfo { ItemType = Item.Type.T_Material, ItemID = id, ItemNum = 12, ItemNumOwned = 14 })],
            };
            pages.heroAttributes.SetHeroCombinationInfo(Fates);
            pages.heroAttributes.SetEquipCombinationInfo([new() { Name = "Deep Roots", ItemType = Item.Type.T_Shoe, ItemID = 4001003, Attributes = new() { [MagicAttribute.MA_Life] = 500 } }]);
            pages.heroMaterials.Draw();
            // Select passes the place as the second argument. Places 0 to 2 are active and cost
            // 150, 1500 and 2850 gold; from place 3 on the skill isn't active.
            pages.heroSkill.GetCardSkillUpgradeInfo(card.ID, 7, 10, 0, [.. card.Skills.Select(MakeSkill)]);
            pages.heroFragmentSource.setPage();
            // The next level is also the one that brings a skill, and only 4 of the 6 materials
            // are owned.
            pages.heroFame.setPage(new HallOfFame.CardLevelInfo
            {
                CurLevel = 5,
                NextLevel = 6,
                Gold = 66000,
                NextLevelToActiveSkill = 6,
                NextSkills = [902201],
                CurMagicAttributes = new() { [MagicAttribute.MA_Life] = 1809, [MagicAttribute.MA_Attack] = 101 },
                NextMagicAttributes = new() { [MagicAttribute.MA_Life] = 1843, [MagicAttribute.MA_Attack] = 103 },
                Materials = [new IReward(AttributeType.AT_Item, Item.Type.T_Material, Global.bloodStoneID, 6) { ItemNumOwned = 4 }],
            });
            // The four attributes take levels 0 to 3, with values 0, 20, 40 and 60, each growing
            // by 20. Of the extras, the one for level 3 is already reached at spirit level 4, the
            // one for level 10 isn't.
            pages.heroSpirit.SetCardSpiritInfo(new Card.SpiritInfo
            {
                CardID = card.ID,
                SpiritLevel = 4,
                SpiritPoint = 8,
                ResetPrice = 50,
                UpgradeMaterials = [new NReward(AttributeType.AT_Gold, 75000), new IReward(AttributeType.AT_Item, Item.Type.T_Material, 30050, 6)],
                AttrInfo = [.. Enumerable.Range(0, 4).Select(static i => new Card.SpiritAttrInfo { Type = (Card.SpiritAttrType)i, CurLevel = i, Value = 20 * i, NextValue = 20 * i + 20 })],
                ExtraInfo = [new Card.SpiritExtraInfo { Level = 3, Attributes = new() { [MagicAttribute.MA_Hit] = 200 } }, new Card.SpiritExtraInfo { Level = 10, SkillID = 903101 }],
            });
            // Only the new values are given; the old ones keep their defaults.
            pages.heroQualification.setPage(new CardRefinery.Info
            {
                Gold = 11000,
                ChangeInfo = new Card.AttrChangeInfo { DstLife = 100, DstAttack = 100, DstPhysicsDefense = 100, DstMagicDefense = 100 },
                RefiningPreviewInfo = new() { [16.2f] = 1 },
                Materials = [new MaterialInfo { ItemType = Item.Type.T_Material, ItemID = Global.bloodStoneID, ItemNum = 2, ItemNumOwned = 9 }],
            });
        });
    }

    /// <summary>One that can be learned, one that costs shards, one for a higher quality, and one that isn't there yet.</summary>
    private static SkillUpgrade.CardSkillInfo MakeSkill(int skill, int place) => new()
    {
        Actived = place < 3,
        SrcSkillID = skill + 9 * place,
        DstSkillID = skill + 9 * place + 1,
        Gold = 150 * (1 + 9 * place),
        Quality = place == 2 ? 21 : 0,
        ActiveQuality = 10,
        Materials = place == 1 ? [new MaterialInfo { ItemNum = 5 }] : [],
    };

    /// <summary>
    /// i * 7 % 30 stays below the 30 shards needed, so only entries 5 and 7, with 34, are ready to
    /// be called. Entry 6, for example, has 42 % 30 = 12.
    /// </summary>
    private static Handbook.CardInfo MakeEntry(CardTemplate row, int i) => new()
    {
        CardID = row.ID,
        Owned = i is >= FirstOwned and < FirstOwned + Owned,
        ItemNum = 30,
        ItemNumOwned = i is 5 or 7 ? 34 : i * 7 % 30,
    };

    /// <summary>
    /// Everything follows from the index: hero 0 has level 40, 1 star and 4200 battle points, hero
    /// 8 has level 16, 3 stars, quality 40 % 21 = 19 and 1800. Level and battle points fall with
    /// it, so only small indices give sensible heroes.
    /// </summary>
    private static Card MakeHero(CardTemplate row, int i) =>
        new(new Card.MetaData { Index = i, ID = row.ID, Level = 40 - 3 * i, Star = 1 + i % 6, Quality = i * 5 % 21, BattlePoint = 4200 - 300 * i })
        {
            // Every third hero, beginning with the first, is marked as ready for an upgrade.
            CanDo = i % 3 == 0 ? Card.CardCanDo.CCD_Upgrade : 0,
            Skills = [.. row.Skills.Where(static s => s != 0)],
        };
}
