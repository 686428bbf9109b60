namespace Game;

/// <summary>Stories as they are told before a battle and on the way home.</summary>
public sealed class StoryExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("StoryDialogUI", static () => Tell(isBeforePicture: false)),
        LiveWindow.Exhibit("StoryDialogUI at home", static () => Tell(isBeforePicture: true)),
    ];

    private static void Tell(bool isBeforePicture) => LiveWindow.WithTables(() =>
    {
        StoryDialogUI.isBgAlpha = !isBeforePicture;
        StoryDialogUI.ShowDialog(105, null);
    });
}
