using ClientCore;
using Engine;

namespace Game;

// What the screens of mines and of the hunt tell each other.
public sealed partial class RobManager
{
    public void disabelSceneCollider() => SetMines(false);

    public void enabelSceneCollider() => SetMines(true);

    private static void SetMines(bool canBePressed)
    {
        foreach (var mine in mMinesModel)
            mine.Get<BoxCollider>()?.IsEnabled = canBePressed;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The mines of the scene that can be pressed.</summary>
        public List<SceneObject> mMinesModel = [];

        /// <summary>The hunt goes on after a fight that didn't bring what the player wants.</summary>
        public bool needOpenPillObjPage;

        /// <summary>The heroes that the defence begins with.</summary>
        public List<Card> giveTodungeonArrayList = [];
    }
}
