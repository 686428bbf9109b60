/*
 * Builds exhibits of the activity centre and of the growth fund window from server answers written
 * here. Each one prepares the globals, opens its window, and then calls the window's own handlers
 * in the callback, as an answer from the server would. Centre does this for one chosen event and
 * also serves DetailExhibits.
 */
using ClientCore;

namespace Game;

/// <summary>The activity centre with its own pages, and the growth funds.</summary>
public sealed class CentreExhibits : IExhibits
{
    /// <summary>
    /// Keyed by stage, where GrowthFund takes any stage above 0 as advanced. Each goal is a level
    /// with its state: 0 claimed, 1 claimable, 2 not yet. Stage 2 asks for VIP 2 while Prepare's
    /// player has VIP 1, so buying it ends in the VIP notice.
    /// </summary>
    private const string Funds = """
        {"0":{"Bought":true,"Price":300,"VipLevel":0,"Rewards":[[12,{"Status":0,"Rewards":[[1,80]]}],[16,{"Status":1,"Rewards":[[1,80]]}],
        [20,{"Status":2,"Rewards":[[1,100]]}],[25,{"Status":2,"Rewards":[[1,120]]}]]},"2":{"Bought":false,"Price":980,"VipLevel":2,
        "Rewards":[[15,{"Status":2,"Rewards":[[1,200]]}],[20,{"Status":2,"Rewards":[[1,250]]}],[25,{"Status":2,"Rewards":[[1,300]]}],[30,{"Status":2,"Rewards":[[1,600]]}]]}}
        """;

    private static readonly (int ID, string Name, bool HasReward)[] events =
        [(6, "Growth Funds", true), (7, "Top-up thanks", false), (15, "The highest level", false), (26, "Rare draws", true), (44, "Double first top-up", false), (52, "Heroes wanted", false)];

    /// <summary>
    /// The "fund" exhibit turns the only "true" in Funds to "false". Neither fund is bought then,
    /// so GrowthFund reads all goals as not yet, even those with status 0 or 1.
    /// </summary>
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Centre(" codes", 0, ""),
        Centre(" text", 44, "{\"Rule\":\"The first top-up of every product brings twice as many diamonds.\"}"),
        Centre(" long text", 11, $"{{\"Rule\":\"{string.Join(' ', Enumerable.Repeat("The river carries gold again, and everybody stands in it.", 12))}\"}}"),
        Centre(" fund", 6, Funds.Replace("true", "false")),
        Centre(" funds", 6, Funds),
        LiveWindow.Exhibit("GrowthFundUI", static () => LiveWindow.WithTables(static () =>
        {
            Prepare();
            UIManager.Instance.OpenUIAsync("GrowthFundUI", static (_, window) => ((UGUI_GrowthFundUI)window).onGetActivityInfo(6, Funds));
        })),
    ];

    /// <summary>The centre with one of its events on show, as the server tells of it.</summary>
    internal static Exhibit Centre(string name, int chosen, string detail) => LiveWindow.Exhibit($"ActivityUI{name}", () => LiveWindow.WithTables(() =>
    {
        Prepare();
        UIManager.Instance.Open(new UGUI_ActivityUI.Arguments { expectSelectActivityID = chosen }, (_, window) =>
        {
            var centre = (UGUI_ActivityUI)window;
            List<(int ID, string Name, bool HasReward)> listed = [.. events];
            // An event outside the fixed list is added under the exhibit's own label: " stamina"
            // gives "Stamina". The label therefore needs its leading space and at least one letter
            // after it. 0 stands for the gift codes and adds nothing.
            if (chosen > 0 && !listed.Exists(known => known.ID == chosen))
                listed.Add((chosen, char.ToUpperInvariant(name[1]) + name[2..], true));
            centre.onGetActivityList([.. listed.Select(static known => new Activity
            {
                ID = known.ID, Name = known.Name, HasReward = known.HasReward, PassedTime = known.ID == 7 ? 3600 : 200_000,
                BeginTime = TimeInfo.Of(new DateTime(2027, 3, 1)), EndTime = TimeInfo.Of(new DateTime(2027, 3, 8)),
            })]);
            centre.onGetActivityInfo(chosen, detail);
        });
    }));

    private static void Prepare()
    {
        // Level 18 matches Funds: the goals at 12 and 16 are reached, those at 20 and 25 are not.
        Global.player = new Player { Level = 18, Gold = 123456, Gems = 2345, VipLevel = 1 };
        // HasGiftCodes looks for this feature; without it the entry for gift codes stays hidden.
        Global.features.Add(GameFeature.GF_ActiveKey);
        Global.moneyFactor = 100;
        UIManager.Instance.MakeStanding("UIBackGround");
    }
}
