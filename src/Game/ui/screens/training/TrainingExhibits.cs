/*
 * Lists the training window in five states for the gallery, all built from made-up data. An
 * exhibit opens the window for a fixed player, hands it four groups through the handler that also
 * hears the server, and then lets its own action press a button or hand in a further answer.
 */
using ClientCore;
using static ClientCore.MagicAttribute;
using static ClientCore.TrainingSystem;

namespace Game;

/// <summary>The training ground with one group that is trained and others that still open.</summary>
public sealed class TrainingExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("", static _ => { }),
        Show(" results", static window => window.onTrain(SysError.E_Ok, [.. Enumerable.Range(0, 10).Select(Outcome)])),
        Show(" points", static window => window.onClickOpenTip()),
        Show(" rules", static window => window.onClickRule()),
        Show(" locked", static window => window.onGetTrainingInfo([Group(2, isOpen: false)])),
    ];

    private static Exhibit Show(string name, Action<UGUI_TrainingUI> show) => LiveWindow.Exhibit($"TrainingUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_TrainingUI> show)
    {
        Global.player = new Player { Name = "Ann", Level = 30, Gold = 48000, Gems = 500, Vitality = 60, MaxVitality = 65, TrainingPoint = 240 };
        UIManager.Instance.MakeStanding("UIBackGround");
        UIManager.Instance.OpenUIAsync("TrainingUI", (_, opened) =>
        {
            var window = (UGUI_TrainingUI)opened;
            // The groups go in before the action runs. Group 1 is open and has the lowest ID, so
            // the window chooses it; groups 2 to 4 are closed.
            window.onGetTrainingInfo([.. Enumerable.Range(1, 4).Select(static id => Group(id, id == 1))]);
            show(window);
        });
    }

    /// <summary>
    /// A closed group meets its level condition but not the one for cards, so the lock page shows a
    /// line of either kind.
    /// </summary>
    private static TrainingGroup Group(int id, bool isOpen)
    {
        List<Reward> price = [new NReward(AttributeType.AT_TrainingPoint, 10), new NReward(AttributeType.AT_Gems, 10)];
        return new()
        {
            ID = id, Actived = isOpen, Locked = !isOpen,
            Locks = new() { [LockType.LT_Level] = 28, [LockType.LT_CardNum] = 12 },
            LocksLocked = new() { [LockType.LT_Level] = false, [LockType.LT_CardNum] = !isOpen },
            CurrentAttributes = new() { [MA_Attack] = 24, [MA_Life] = 480, [MA_Critical] = 120 },
            MaxAttributes = new() { [MA_Attack] = 60, [MA_Life] = 600, [MA_Critical] = 300 },
            CostForOne = new() { [Option.O_Normal] = price }, CostForTen = new() { [Option.O_Normal] = price },
        };
    }

    /// <summary>
    /// Index 0 is recommended with attack +2, life -6 and critical +9; index 1 is not, with attack
    /// -1 and life 0. Rises, falls and unchanged values are thus all on show.
    /// </summary>
    private static TrainingResult Outcome(int index) =>
        new() { Index = index, Recommend = index % 3 == 0, Attributes = new() { [MA_Attack] = index % 3 == 0 ? 2 : -1, [MA_Life] = 6 * (index % 4 - 1), [MA_Critical] = 9 } };
}
