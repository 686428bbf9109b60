using Engine;

namespace Game;

// The story that the window tells when it opens.
public sealed partial class StoryDialogUI
{
    public delegate void PDialogueFinished();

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

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>The stories that were told before, by id.</summary>
        public readonly Dictionary<int, List<OneDialogue>> mDialogues = [];

        public int mStoryID = -1;

        /// <summary>Whoever waits for the end of the story. The window takes it before it calls it, so that it may tell the next one.</summary>
        public PDialogueFinished? mCallback;

        /// <summary>False shows the picture behind the story.</summary>
        public bool isBgAlpha = true;
    }
}
