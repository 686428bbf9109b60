/*
 * Lets the player pick the head that stands for them. displayChangeHeadPage fills the grid with a
 * cell per head, and a click on a cell reaches ChooseHead through OnGetClickBtnMsg. mCurSelRoleID
 * holds the chosen head and mCurSelSprite the mark on its cell; both have to change together, or
 * two cells would look chosen.
 */
using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

// The head that others see of the player.
public sealed partial class UGUI_SystemUI
{
    private const int MostLevels = 9999;
    private const float HeadSize = 100;

    private Image mHeadIcon = null!;
    private GridLayout mGrid = null!;
    private SceneObject mElement = null!;
    private int mCurSelRoleID = -1;
    private Image? mCurSelSprite;

    public void displaySelfHead()
    {
        Global.SetHeadIcon(mHeadIcon, mCurSelRoleID, ResourceDirectory);
        UIManager.Instance.getUI("MainUI")?.Object.Send("setHeadIcon", mCurSelRoleID);
    }

    /// <summary>Shows all heads that the player may choose from: first those that they were given, then those of their heroes.</summary>
    public void displayChangeHeadPage()
    {
        mMainPage.SetActive(false);
        mChangePage.SetActive(true);
        mElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        var cards = ClientData.CardsData.Cards;
        if (cards.Count == 0)
            return;
        foreach (var id in Global.playerExtraHeadIconInfo?.ExtraHeadIcons ?? [])
        {
            // An ID without a picture path gets no cell.
            if (Global.GetGiftHeadIcon(id) is { Length: > 0 } path)
                AddHead(string.Create(CultureInfo.InvariantCulture, $"mycard_{id:0000}"), id, path);
        }

        foreach (var card in cards)
            AddHead(GetForSortName(card), card.ID, $"{ResourceDirectory}/{Global.cardTemplateSet.getCardTemplate(card.ID).HeadUrl}");
    }

    /// <summary>
    /// A higher level gives a smaller number, so the names of stronger heroes come first in
    /// ascending order: level 30 begins with "mycard_09969", level 1 with "mycard_09998". Levels up
    /// to MostLevels keep the four digits that this needs. The prefix is what OnGetClickBtnMsg
    /// knows a head by.
    /// </summary>
    private static string GetForSortName(Card card) =>
        string.Create(CultureInfo.InvariantCulture, $"mycard_0{MostLevels - card.Level:0000}{(int)card.CardType:0}{card.ID}");

    private void AddHead(string name, int id, string picture)
    {
        var cell = UIManager.Instance.AddChildElementByTemplete(mElement, name).Get<UIElementScript>()!;
        cell.mID = id;
        cell.mIcon!.Picture = UIManager.Instance.LoadSimpleImageFromResource(picture);
        cell.mIcon.Rect.Size = new System.Numerics.Vector2(HeadSize);
        cell.mSelectSprite!.Object.SetActive(id == mCurSelRoleID);
        if (id == mCurSelRoleID)
            mCurSelSprite = cell.mSelectSprite;
    }

    private void ChooseHead(UIElementScript cell)
    {
        // A click on the present head sends nothing and leaves the page open.
        if (cell.mID == mCurSelRoleID)
            return;
        mCurSelRoleID = cell.mID;
        mCurSelSprite.OrNone()?.Object.SetActive(false);
        mCurSelSprite = cell.mSelectSprite;
        mCurSelSprite!.Object.SetActive(true);
        displaySelfHead();
        GameUpdate.Instance.Client?.setHeadIconID(cell.mID);
        // Kept in the local player too, since selectProfilePage reads the choice from there when
        // it shows the profile again.
        if (Global.player is { } player)
            player.HeadIconID = cell.mID;
        closeChangePanel();
    }

    private void closeChangePanel()
    {
        mChangePage.SetActive(false);
        mMainPage.SetActive(true);
    }
}
