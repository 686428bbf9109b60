/*
 * Shows the black screen of the start in two fixed states for a gallery, without running the start
 * itself: while updates are looked for, and when the client is too old.
 */
namespace Game;

public sealed class StartExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("Starting", static () => Show().mBlackScreenText.Text = "Checking for updates..."),
        LiveWindow.Exhibit("Old client", static () =>
        {
            // Follows the steps of startGame.checkUpdate, with a fixed version in the text.
            var screen = Show();
            screen.mNoticeContent.Text = "Version (1.3.0) is available. Press Accept to download the update.";
            screen.mBlackScreenText.Object.SetActive(false);
            screen.mNoticePage.SetActive(true);
        }),
    ];

    private static UGUI_BlackScreen Show()
    {
        var screen = UIManager.Instance.MakeStanding<UGUI_BlackScreen>("BlackScreen")!;
        screen.Object.SetActive(true);
        return screen;
    }
}
