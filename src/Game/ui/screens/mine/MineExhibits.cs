/*
 * Fills the gallery with the mine window in several situations by opening the window itself on
 * made-up data. List pairs a name ending with a last step, and Show wraps both into an exhibit
 * that runs Open inside the table set-up. Open sets the player first, then opens the window and
 * calls the handlers that normally hear the server, and only then runs the last step.
 */
using ClientCore;
using static ClientCore.MineSystem;

namespace Game;

/// <summary>The player's mines, one in each state.</summary>
public sealed class MineExhibits : IExhibits
{
    private static readonly int[] heroes = [100021, 100024, 100061];

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("", static _ => { }),
        Show(" rules", static window => window.onClickRule(true)),
        Show(" team", static window =>
        {
            // This must follow the opening, since OpenWindow lowers the flag. The raised flag and
            // the chosen mine together make the window's next OnFrame show the mine page.
            UGUI_MineMainUI.curSelectCards = [.. heroes.Select(static id => new Card(new Card.MetaData { ID = id, Level = 24, Star = 3, Quality = 7 }) { BattlePoint = 2900 })];
            UGUI_MineMainUI.bUpdateCards = true;
            window.Choose(Mine(0, 4, MineStatus.MS_Idle));
        }),
    ];

    private static Exhibit Show(string name, Action<UGUI_MineMainUI> show) => LiveWindow.Exhibit($"MineMainUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_MineMainUI> show)
    {
        Global.player = new Player { Name = "Ann", Level = 24, Gold = 48000, Gems = 500, Vitality = 60, MaxVitality = 65 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("MineMainUI", (_, opened) =>
        {
            var window = (UGUI_MineMainUI)opened;
            window.onGetMineScale([new() { Time = 7200, Capacity = 2 }, new() { Time = 21600, Capacity = 5 }]);
            window.onGetRefreshMinePrice(30);
            // Places 0 to 2 are owned; 3 reads "Need 200 diamonds to open" and 4 "Open at VIP 4".
            window.onGetMines([Mine(0, 4, MineStatus.MS_Idle), Mine(1, 3, MineStatus.MS_Mining), Mine(2, 5, MineStatus.MS_Finished)],
                new() { [3] = new() { ID = 3, Gems = 200 }, [4] = new() { ID = 4, VipLevelLimitation = 4 } });
            show(window);
        });
    }

    private static MineInfo Mine(int id, int quality, MineStatus status) => new()
    {
        ID = id, Quality = quality, Name = "Glowing Shaft", Status = status, Capacity = 10, ExtraCapacity = 3, EndTime = status == MineStatus.MS_Mining ? 3725 : 0,
        Fragments = [.. new[] { 8001008, 8001009, 6001004, 6001005, 6001009 }.Select(static item => ItemTemplateSet.Instance.getItemTemplate(Item.Type.T_Halidom, item))],
    };
}
