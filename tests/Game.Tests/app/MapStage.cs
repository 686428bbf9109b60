/*
 * Sets up a game whose content is the built content plus a temporary folder, into which tests
 * write maps and other templates as text files. The constructor adds test windows and three maps,
 * marks the settings as loaded and installs a real loading window as the cover. Tests start a way
 * to a map, call Arrive to run frames until the cover is gone, and read Map to see which map roots
 * exist. Dispose ends the game and removes the folder.
 */
using Engine;

namespace Game.Tests;

/// <summary>A game that is past its start, with small maps of a test's own.</summary>
internal sealed class MapStage : GameStage
{
    private static readonly string[] windows =
    [
        "MainUI", "SystemNoticeUI", "ArenaUI", "PvPBattleUI", "CreatePlayerNameUI", "DungeonInfoUI", "HolloksExpulsionUI", "HeroDetailInfoUI", "DungeonSceneUI",
        "OstrevandCrusadeUI", "VesmarSearchUI", "ActiveDungeonUI", "WayOfTower",
        "UpdateUI", "StoryDialogUI",
    ];

    private readonly string folder;

    public MapStage() : this(Directory.CreateTempSubdirectory("maps").FullName)
    {
    }

    /// <summary>
    /// The base constructor needs the folder for its content, before any field of this class can be
    /// set in a body, so the public constructor creates it and hands it through here.
    /// </summary>
    private MapStage(string folder) : base(_ => GameContent.Open(folder, ContentFiles.Built))
    {
        this.folder = folder;
        AddTestWindows(windows);
        AddMap("blank");
        AddMap("map001");
        AddMap("map002");
        Global.settingsLoaded = true;
        UIManager.Instance.mLoadingUI = Cover = UIManager.Instance.MakeStanding<UGUI_LoadingUI>("LoadingUI")!;
    }

    public UGUI_LoadingUI Cover { get; }

    /// <summary>The map that is there.</summary>
    public string Map => string.Join(' ', Runtime.Roots.Where(static r => r.Name.StartsWith("map", StringComparison.Ordinal) || r.Name == "blank").Select(static r => r.Name));

    /// <summary>
    /// Each map gets a GameCamera with one tagged eye bound to mCameraList, which is where tests
    /// look for the camera of the map.
    /// </summary>
    public void AddMap(string name) =>
        AddTemplate("map/" + name, $"node {name}\n  node GameCamera\n    GameCamera\n    node eye tag=MainCamera bind=mCameraList\n      camera");

    public void AddTemplate(string path, string lines)
    {
        var file = Path.Combine(folder, path + ".txt");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, lines);
    }

    /// <summary>Makes frames until the way to a map is over.</summary>
    public void Arrive()
    {
        SpinWait.SpinUntil(() =>
        {
            // A frame is made before the cover is looked at, so at least one frame passes even if
            // the cover is already down.
            Runtime.Advance();
            return !Cover.Object.IsActive;
        }, TimeSpan.FromSeconds(60));
        Assert.False(Cover.Object.IsActive);
    }

    public override void Dispose()
    {
        // The game goes first, because its content is opened on the folder that is deleted next.
        base.Dispose();
        Directory.Delete(folder, true);
    }
}
