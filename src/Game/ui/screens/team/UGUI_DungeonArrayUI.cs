/*
 * Opens the page with the errand's own candidates if it has them, and otherwise asks for the cards
 * and, where there is a TeamQuestion, for the team.
 */
using ClientCore;

namespace Game;

/// <summary>Where the player puts together the team of one errand.</summary>
public sealed partial class UGUI_DungeonArrayUI : UGUI_UIBase
{
    public UGUI_DungeonArray_MainPage mUGUI_DungeonArray_MainPage = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        var page = mUGUI_DungeonArray_MainPage;
        page.InitMainPage();
        if (Errand.Candidates is { } heroes)
        {
            page.onGetCards(heroes);
            return;
        }

        // Listening starts before the requests, so that no answer can be missed.
        page.Listen(WhileOpen);
        ClientData.CardsData.getCards(false);
        if (Errand.TeamQuestion is { } question)
            Client?.Send(question);
    }

    public void onClickExit()
    {
        mUGUI_DungeonArray_MainPage.KeepTeam();
        LeadBack();
    }
}
