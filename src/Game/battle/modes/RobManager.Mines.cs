using Engine;

namespace Game;

/// <summary>Attacks on the mines of other players.</summary>
public sealed partial class RobManager
{
    public static RobManager Instance => Runtime.Current.Single<RobManager>();

    /// <summary>The mines of the scene that can be pressed.</summary>
    public static List<SceneObject> mMinesModel => Instance.mines;

    private readonly List<SceneObject> mines = [];

    public void disabelSceneCollider() => SetMines(false);

    public void enabelSceneCollider() => SetMines(true);

    private void SetMines(bool canBePressed)
    {
        foreach (var mine in mines)
            mine.Get<BoxCollider>()?.IsEnabled = canBePressed;
    }
}
