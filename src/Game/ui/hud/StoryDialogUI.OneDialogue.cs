using ClientCore;

namespace Game;

public sealed partial class StoryDialogUI
{
    /// <summary>One sentence of a story.</summary>
    /// <param name="Position">The place of the speaker's picture, from 0.</param>
    /// <param name="BackgroundID">The picture behind the story; that of the first sentence counts.</param>
    /// <param name="AutoSkipTime">Seconds after which the next sentence follows by itself; less than 1 for never.</param>
    public sealed record OneDialogue(
        string Name, string Conversation, string HalfImage, int Position, bool IsPlayer, int SoundID, int BackgroundID, int AutoSkipTime)
    {
        public static OneDialogue Read(TabFile table, int row) => new(
            table.getString(row, 0), table.getString(row, 1), table.getString(row, 2), table.getInteger(row, 3), table.getInteger(row, 4) == 1,
            table.getInteger(row, 5), table.getInteger(row, 6), table.getInteger(row, 7, -1));
    }
}
