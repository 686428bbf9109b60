/*
 * Sets up the search window with made-up data, one exhibit for each page. Open puts a player in
 * place, opens the window and hands it the day from Day; only then does the exhibit's own action
 * run. That action mostly calls the click handler that switches a page on and then passes invented
 * answers to the same on... methods that hear the server. The small builders below (Place, Hero,
 * Task, Prize, Technologies) make the parts of those answers.
 */
using ClientCore;
using static ClientCore.VesmarSearch;

namespace Game;

/// <summary>The search of the city on a good day, and all its pages.</summary>
public sealed class SearchExhibits : IExhibits
{
    /// <summary>
    /// The stage IDs in Day and the guards of the bases are counted from here.
    /// </summary>
    private const int First = 9001001;

    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Show("", static _ => { }),
        Show(" base", static window => Visit(window, SearchBaseStatus.SBS_Idel)),
        Show(" party", static window => Visit(window, SearchBaseStatus.SBS_Searching)),
        Show(" tasks", static window =>
        {
            // The click switches the page on, the answer after it fills the rows. Only the second
            // task is complete (3 of 3), so it comes out on top and lights the hint.
            window.onClickTaskBtn();
            window.onGetVesmarSearchTaskInfo(
            [
                Task(1, TaskType.TT_PassDungeon, "Win 20 battles in the city.", 12, 20, "28,40;30,2;1,20"),
                Task(2, TaskType.TT_PassDungeon, "Win 3 battles in the city.", 3, 3, "28,20;30,1"),
                Task(3, TaskType.TT_PassSpecifyDungeon, "Open The Sealed House.", 0, 1, "27,5;30,3;1,50"),
                Task(4, TaskType.TT_ObtainBaseRewards, "Bring home what 15 search parties found.", 4, 15, "28,60;30,3;1,30;8,5,30006,2"),
            ]);
        }),
        Show(" level", static window =>
        {
            // This has to come first: onGetVesmarSearchLevelInfo stops before filling anything
            // while the level page is off.
            window.onClickLevelPage();
            // At level 5 the prizes for 3 and 5 can be claimed, those for 7, 8 and 10 say which
            // level they need, and the claimed one for 2 sinks to the end. The bar stands at 120 /
            // 300 = 0.4.
            window.onGetVesmarSearchLevelInfo(5, 120, 300, [100024], 1.5f,
            [
                Prize(2, "30,2;0,10000", true), Prize(3, "30,2;8,5,30005,3", false), Prize(5, "30,3;8,5,30006,3", false), Prize(7, "30,4;1,50", false),
                Prize(8, "30,5;8,5,30007,3", false), Prize(10, "30,8;1,100;8,5,30008,1", false),
            ]);
        }),
        Show(" technologies", static window =>
        {
            window.onClickTechPage();
            // Technologies also fills the global table, and as an argument it does so before the
            // handler runs. The rows look up kind and icon there by ID.
            window.onGetPlayerVesmarSearchTechnologies(0, Technologies());
        }),
        Show(" rules", static window => window.onClickRule()),
    ];

    private static Exhibit Show(string name, Action<UGUI_VesmarSearchUI> show) => LiveWindow.Exhibit($"VesmarSearchUI{name}", () => LiveWindow.WithTables(() => Open(show)));

    private static void Open(Action<UGUI_VesmarSearchUI> show)
    {
        // The player must be there before the window opens.
        Global.player = new Player { Name = "Anna", Level = 30, Gold = 123456, Gems = 2345, VesmarSearchTicket = 4, VesmarSearchTechnologyPoint = 12 };
        Global.GuideVesmarSearch = true;
        UIManager.Instance.MakeStanding("UIBackGround");
        // The rest waits in the callback, since the window exists only once it has been opened.
        UIManager.Instance.OpenUIAsync("VesmarSearchUI", (_, opened) =>
        {
            var window = (UGUI_VesmarSearchUI)opened;
            window.onGetVesmarSearchInfo(Day());
            show(window);
        });
    }

    /// <summary>
    /// Stages below 9001007 are passed, 9001007 itself can be challenged, and later ones are
    /// closed. Passed stages get 1 to 3 stars by their ID: 9001001 leaves 2 when divided by 3 and
    /// so gets 3. The guard of the fourth base is 9001008, which isn't passed, so that base stays
    /// shut while the other three are open.
    /// </summary>
    private static Info Day() => new()
    {
        Opened = true, BeginYear = 2027, BeginMonth = 3, BeginDay = 1, EndYear = 2027, EndMonth = 3, EndDay = 12, LeftTime = 400_000,
        SearchPoint = 1240, SearchTicket = 4, MaxSearchTicket = 10, SearchTicketRecoverTimeLeft = 3_724, HasTaskFinished = true, HasLevelRewards = true,
        Dungeons =
        [
            .. DungeonSet.Instance.Dungeons.Values.Where(static row => row.DungeonType == Dungeon.Type.T_VesmarSearch).Select(static row => new Dungeon.MetaData
            {
                ID = row.ID, Name = row.Name, Icon = int.Parse(row.DungeonIcon), IconPosX = row.PosX, IconPosY = row.PosY,
                IsPassed = row.ID < First + 6, CanChallenge = row.ID <= First + 6, Star = row.ID < First + 6 ? 1 + row.ID % 3 : 0,
            })
        ],
        Bases =
        [
            Place(1, First + 1, -420, -430, SearchBaseStatus.SBS_Finished), Place(2, First + 3, 250, -770, SearchBaseStatus.SBS_Idel),
            Place(3, First + 5, 640, -20, SearchBaseStatus.SBS_Searching), Place(4, First + 7, 20, 120, SearchBaseStatus.SBS_Idel),
        ],
    };

    /// <summary>
    /// EndTime counts seconds from now and is 0 unless heroes are on the way; the map starts a
    /// countdown only from 1 upwards.
    /// </summary>
    private static SearchBase Place(int id, int guard, int x, int y, SearchBaseStatus status) => new()
    {
        BaseID = id, DungeonID = guard, IconPosX = x, IconPosY = y, Status = status, NeedTime = 7_200, EndTime = status == SearchBaseStatus.SBS_Searching ? 7_384 : 0,
    };

    /// <summary>
    /// Opens the page of the second base, idle or being searched. The list of admitted heroes is
    /// empty, so quick selection finds nobody here. While searching, the stars of the three heroes
    /// (2, 3 and 1) add 200 + 400 + 0, as one star has no entry; their aptitude may add more.
    /// </summary>
    private static void Visit(UGUI_VesmarSearchUI window, SearchBaseStatus status)
    {
        var place = Place(2, First + 3, 250, -770, status);
        place.SearchPoint = 70;
        place.LimitCardCampTypes = [Card.CampType.CT_4];
        place.Rewards = [.. Reward.ParseList("28,15;8,5,30014,1;0,6000")];
        if (status == SearchBaseStatus.SBS_Searching)
            place.Cards = [Hero(100024, 2, 24), Hero(100004, 3, 28), Hero(100009, 1, 19)];
        window.onGetVesmarSearchBaseInfo(true, place, new() { [1] = 100, [2] = 200, [3] = 400 }, new() { [2] = 200, [3] = 400 }, []);
    }

    private static Card.MetaData Hero(int id, int star, int level) =>
        new() { ID = id, Star = star, Level = level, Quality = star, Qualifications = CardTemplateSet.Instance.getCardTemplate(id).Qualifications };

    /// <summary>
    /// CanFinish follows from the counts, so 3 of 3 can be claimed and 12 of 20 can't.
    /// </summary>
    private static VesmarSearch.Task Task(int id, TaskType type, string text, int done, int needed, string rewards) =>
        new() { ID = id, Type = type, Description = text, CurValue = done, Values = [needed, 0, 0], CanFinish = done >= needed, Rewards = [.. Reward.ParseList(rewards)] };

    private static LevelReward Prize(int level, string rewards, bool isClaimed) => new() { Level = level, Obtained = isClaimed, Rewards = [.. Reward.ParseList(rewards)] };

    /// <summary>Four grades of some kinds, each a little further than the next.</summary>
    private static List<PlayerTechnologyInfo> Technologies()
    {
        // Grows by four entries for each kind, which the level below relies on.
        List<PlayerTechnologyInfo> mine = [];
        foreach (var (type, icon) in (ReadOnlySpan<(TechnologyType, string)>)
            [(TechnologyType.TT_Critical, "critical"), (TechnologyType.TT_Dodge, "dodge"), (TechnologyType.TT_CampType_1_Amplify, "amplify1"), (TechnologyType.TT_CampType_3_Resist, "resist3")])
        {
            for (var grade = 0; grade < 4; grade++)
            {
                // Grade and step fit into the last two digits, so IDs of different kinds, grades
                // and steps never collide: grade 2 has those ending in 21 and 22.
                var id = 100 * (int)type + 10 * grade + 1;
                // mine.Count / 4 is the number of kinds already done. The first kind gets the
                // levels 4, 2, 0, 0, the second 3, 1, 0, 0, the third 2, 0, 0, 0 and the last 1,
                // 0, 0, 0.
                var level = Math.Max(0, 4 - 2 * grade - mine.Count / 4);
                // Two entries for each technology, the present level and the one after it, which
                // NextID points to. Level 2 gives the values 100 and 150; level 0 is entered as
                // level 1, with 50 and 100.
                foreach (var step in (ReadOnlySpan<int>)[0, 1])
                {
                    Global.vesmarSearchTechnologies[id + step] = new Technology
                    {
                        ID = id + step, Level = Math.Max(1, level) + step, Type = type, Value = 50 * (Math.Max(1, level) + step), Icon = $"tech_{icon}",
                        Name = $"Street Lore {grade + 1}", Description = "Heroes know where it hurts, and strike there more often."
                    };
                }

                // Only the last grade is locked, and only the first grade of the first kind is at
                // its maximum.
                mine.Add(new PlayerTechnologyInfo
                {
                    ID = id, Learned = level > 0, Locked = grade > 2, CurLevel = level, MaxLevel = 4, IsMaxLevel = level == 4, NextID = id + 1, TechnologyPoint = 2 + grade,
                });
            }
        }

        return mine;
    }
}
