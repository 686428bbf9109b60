using Engine;

namespace Game;

// The story that the window tells when it opens.
public sealed partial class StoryDialogUI
{
    public delegate void PDialogueFinished();

    public static int mStoryID { get => Now.StoryID; set => Now.StoryID = value; }

    /// <summary>Whoever waits for the end of the story. The window takes it before it calls it, so that it may tell the next one.</summary>
    public static PDialogueFinished? mCallback { get => Now.Callback; set => Now.Callback = value; }

    /// <summary>False shows the picture behind the story.</summary>
    public static bool isBgAlpha { get => Now.IsClear; set => Now.IsClear = value; }

    /// <summary>The stories that were told before, by id.</summary>
    public static Dictionary<int, List<OneDialogue>> mDialogues => Now.Dialogues;

    private static Arguments Now => Runtime.Current.Single<Arguments>();

    /// <summary>
    /// Tells a story; the player's hero stops for it. It takes the place of one that is being told, whose end has come
    /// with the end of this one.
    /// </summary>
    public static void ShowDialog(int storyID, PDialogueFinished? callback)
    {
        mStoryID = storyID;
        mCallback += callback;
        UIManager.Instance.OpenUIAsync("StoryDialogUI", static (_, _) => GameManager.Instance.mKeyBoardEvent.OrNone()?.mPlayer?.RunStop());
    }

    private sealed class Arguments
    {
        public readonly Dictionary<int, List<OneDialogue>> Dialogues = [];
        public int StoryID = -1;
        public PDialogueFinished? Callback;
        public bool IsClear = true;
    }
}
