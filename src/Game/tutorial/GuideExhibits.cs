/*
 * Lists gallery entries for the guide window and the first battle, each a name with an action that
 * prepares its own scene when run. The entries for the window share a helper, which initialises
 * the guide manager before using the window.
 */
using ClientCore;

namespace Game;

public sealed class GuideExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        Exhibit("GuideUI", static guide => guide.PlayTalk(GuideUI.Shopkeeper, ["Everybody in this town needs a <color=#FFD65A>team</color>. Who is in yours?"], null)),
        new Exhibit("fight", "First battle", () =>
        {
            GameContent.Open(content.Folder);
            GuideManager.Instance.InitManager();
            LiveWindow.WithTables(GuideFight.OpenGuideFight);
        }),
        Exhibit("GuideUI button", static guide =>
        {
            // The player is set before the window opens, and the window is requested before its
            // button is lit.
            Global.player = new Player { Name = "Anna", Level = 3, HeadIconID = 100021 };
            UIManager.Instance.OpenUIAsync("SystemUI");
            guide.SetLightButton("SystemUI", "closeBtn", true, "Press Back to return to the main interface.", 180, 0, true, false, true, true);
        }),
    ];

    private static Exhibit Exhibit(string name, Action<GuideUI> show) => LiveWindow.Exhibit(name, () =>
    {
        GuideManager.Instance.InitManager();
        show(GuideUI.Instance!);
    });
}
