using Engine;

namespace Game;

/// <summary>Attacks on the mines of other players.</summary>
public sealed partial class RobManager
{
    public static RobManager Instance => Runtime.Current.Single<RobManager>();

    /// <summary>The mines of the scene that can be pressed.</summary>
    public static List<SceneObject> mMinesModel => Instance.mines;

    /// <summary>The hero window that led to the mines; empty for none.</summary>
    public static string uiNameBeforeEnterMine { get => Instance.NameBeforeMine; set => Instance.NameBeforeMine = value; }

    /// <summary>The way back leads to where artifacts are made.</summary>
    public static bool needShowHalidomCombiePage { get => Instance.LeadsToArtifacts; set => Instance.LeadsToArtifacts = value; }

    private readonly List<SceneObject> mines = [];

    private string NameBeforeMine { get; set; } = "";

    private bool LeadsToArtifacts { get; set; }

    public void disabelSceneCollider() => SetMines(false);

    public void enabelSceneCollider() => SetMines(true);

    private void SetMines(bool canBePressed)
    {
        foreach (var mine in mines)
            mine.Get<BoxCollider>()?.IsEnabled = canBePressed;
    }
}
