/*
 * Builds gallery exhibits of guild donations, the guild shop and guild skills, all from invented
 * data. The first two go through GuildExhibits.Page, which opens the guild window with a sample
 * guild before the callback fills one page. The skills need no guild window: ShowSkills places
 * cells on a canvas of its own. Both ways run inside LiveWindow.WithTables.
 */
using ClientCore;
using Engine;
using static ClientCore.AttributeType;
using static ClientCore.GuildSystem;

namespace Game;

/// <summary>What members do for their guild and get from it.</summary>
public sealed class GuildWorkExhibits : IExhibits
{
    /// <summary>
    /// A new reward is built at each read, so the places that show it do not share one object.
    /// </summary>
    private static Reward Ore => new IReward(AT_Item, Item.Type.T_Material, 30011, 2);

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        GuildExhibits.Page(" donation", static window =>
        {
            window.mGuildDonatedPage.InitPage();
            // The contribution of 130 passes the steps of 40 and 100 but not 200, which agrees
            // with the three statuses: claimed, ready to claim and not valid. Change these numbers
            // together, or the exhibit contradicts itself. The step indexes start at 1.
            window.mGuildDonatedPage.OnGetGuildDonationInfo(Result.R_Ok, new GuildDonationInfo
            {
                TodayContribution = 130, UserDonationIndex = 2,
                RewardStatus = [GuildRewardStatus.GAS_CLAIMED, GuildRewardStatus.GAS_CANCLAIM, GuildRewardStatus.GAS_INVALID],
                DonatinDetail = [Gift(AT_Gold, 5000, 10, 100), Gift(AT_Gems, 30, 25, 260), Gift(AT_Gems, 100, 60, 700)],
                DonationRewardDetail = [.. new[] { 40, 100, 200 }.Select(static (needed, place) => new GuildDonationdRewardDetail { Index = place + 1, NeedContribution = needed, Rewards = [Ore] })],
            });
        }),
        GuildExhibits.Page(" shop", static window =>
        {
            window.mGuildShopPage.InitExchangeShopPage(3);
            // Integer division gives the seven goods the level limits 5, 5, 4, 4, 3, 3 and 2.
            // Prices climb from 40 to 160, below the 640 contribution that GuildExhibits.Open
            // gives the player, and the last one is sold out.
            window.mGuildShopPage.OnGetGuildCommodities(new GuildShop.Info
            {
                Type = Shop.Type.T_Guild, RefreshTime = [0, 720, 1200], RefreshCount = 1, RemainFreeRefreshCount = 1, RefreshCost = new NReward(AT_Gems, 0),
                Commodities = [.. Enumerable.Range(0, 7).Select(static place => new GuildShop.Commodity
                {
                    LevelLimitation = 5 - place / 2, Soldout = place == 6, Price = new NReward(AT_GuildContribution, 40 + 20 * place), Reward = Ore
                })],
            });
        }),
        LiveWindow.Exhibit("guild skills", static () => LiveWindow.WithTables(ShowSkills)),
    ];

    private static GuildDonationDetail Gift(AttributeType currency, int price, int guild, int member) =>
        new() { PriceType = currency, PriceValue = price, AddGuildContribution = guild, AddPlayerContribution = member };

    private static void ShowSkills()
    {
        // The canvas hangs under the current root and on the interface layer, since no opened
        // window provides one here.
        var window = new SceneObject("window", CanvasRoot.Current.Object) { Layer = Canvas.InterfaceLayer };
        window.Add(new Canvas { SortingOrder = 100 });
        // The four cases are a skill of the whole guild, a member skill that can still rise, one
        // at its highest level, and one whose UnlockLevel of 5 is above the 4 passed to Attach.
        // The first description is a verbatim string, so its \n reaches the cell as a backslash
        // and an n, not as a line break.
        GuildSkill[] skills =
        [
            new() { Name = "Strong walls", Desc = @"All members have 2 % more life.\nIt grows with the organization.", Type = GuildSkill.GuildSkillType.GST_GuildSkill, Level = 2 },
            new() { Name = "Sharp blades", Desc = "Attack +40", Type = GuildSkill.GuildSkillType.GST_GuildMemberSkill, Level = 3, LevelMax = 10, Costs = [new NReward(AT_Gold, 500), Ore] },
            new() { Name = "Thick shields", Desc = "Defence +25", Type = GuildSkill.GuildSkillType.GST_GuildMemberSkill, Level = 10, LevelMax = 10 },
            new() { Name = "Quick feet", Desc = "Speed +5", Type = GuildSkill.GuildSkillType.GST_GuildMemberSkill, LevelMax = 10, UnlockLevel = 5 },
        ];
        foreach (var (place, skill) in skills.Index())
        {
            var cell = Runtime.Current.Single<Packages>().Resource<SceneObject>("ui/guild/skill")!.Clone(window);
            // Cells stand 120 apart around the middle, at heights 180, 60, -60 and -180.
            cell.Get<Rect>()!.Position = new(0, 180 - 120 * place);
            skill.Icon = 1;
            cell.Get<UGUI_GuildSkillItem>()!.Attach(skill, 4);
        }
    }
}
