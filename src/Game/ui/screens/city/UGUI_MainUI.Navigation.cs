/*
 * Ties the buttons of the city to the ways listed in CityWays. A click finds its way by the
 * button's name in OnGetClickBtnMsg, or by the handler's own name through Go, and then takes it.
 * InitUI removes buttons whose way is not there, while ShowLocks greys those whose level is not
 * reached. The lock is a child of the button, and IsLocked looks for it there when the dots are
 * set.
 */
using System.Runtime.CompilerServices;
using ClientCore;
using Engine;

namespace Game;

// The ways out of the city. Where they lead stands in CityWays.
public partial class UGUI_MainUI
{
    /// <summary>Lies over the buttons that the player can't use yet, with the level that opens them.</summary>
    public SceneObject mLock = null!;

    public override void InitUI()
    {
        base.InitUI();
        // The buttons were gathered into a lookup before the first round, so destroying them here
        // does not disturb the loop.
        foreach (var (way, button) in WaysOut())
        {
            if (way.IsThere)
                continue;

            // Whoever counts the buttons that are on still knows it.
            button.SetActive(false);
            button.Destroy();
        }
    }

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        // Drops the click entirely, before the base class or a way can act on it.
        if (Global.isWaitResetCamera)
            return;
        base.OnGetClickBtnMsg(obj);
        if (obj.Name == "chatBtn")
            mChatHint.SetActive(false);
        // Buttons that belong to no way find nothing here, and the click ends.
        CityWays.Find(obj.Name)?.Take();
    }

    public void onClickHolloksExplusion() => Go();

    public void onClickVesmarSearch() => Go();

    public void onClickChallengeDungeon() => Go();

    public void clickFestivalBtn() => Go();

    public void onClickGem() => Go();

    public void onClickTraining() => Go();

    public void OnClickAwakening() => Go();

    public void onClickSpecialEquip() => Go();

    public void onClickLimitDraw() => Go();

    public void onClickDungeonUI() => Go();

    public void onClickCardDraw() => Go();

    public void onClickEquipDraw() => Go();

    public void onClickPvPUI() => Go();

    public void onClickActionUI() => Go();

    public void onClickSevenOpenPack() => Go();

    public void onClickGuildUI() => Go();

    /// <param name="nIdx">The hero's place in the team.</param>
    public void onClickHero(int nIdx) => Go(new UGUI_FormationMainUI.Arguments { openPostion = nIdx });

    public void onClickFacebook() => Go();

    public void onClickMonthCard() => Go();

    public void onClickSlotMachine() => Go();

    public void onClickTreasure() => Go();

    public void onClickAccumulative() => Go();

    public void onClickBuyGems() => Go();

    /// <summary>The server answers the button that leads to the statues.</summary>
    [Hears(nameof(Client.OnGetStatueInfo))]
    public void onGetStatueInfoBack(
        StatueSystem.StatueType sType, int worshipNum, int worshipNumMax, List<StatueSystem.StatueInfo> statuesInfo, List<StatueSystem.WorshipInfo> worshipInfo)
    {
        UIManager.Instance.TellOnce();
        // An empty list means that there is nothing to open, so the city stays and only a notice
        // appears.
        if (statuesInfo.Count == 0)
        {
            Message.Instance.sendNotice("The Kethrane is under construction.");
            return;
        }

        // The city and its other windows close in the callback, not straight after the call,
        // because the window opens asynchronously.
        UIManager.Instance.OpenUIAsync("WorshipUI", (window, _) =>
        {
            UIManager.Instance.CloseUI(Object.Name);
            CloseSubWindows(window);
        });
    }

    /// <summary>
    /// The compiler fills in the name of the calling method, so onClickGem looks up "onClickGem".
    /// Renaming a handler without its entry in CityWays breaks the button.
    /// </summary>
    private static void Go(WindowArguments? arguments = null, [CallerMemberName] string operation = "") => CityWays.Find(operation)!.Take(arguments);

    /// <summary>Dims the buttons that the player's level does not open yet.</summary>
    private void ShowLocks()
    {
        foreach (var (way, button) in WaysOut())
            ShowLock(button, way.OpenLevel);
    }

    /// <summary>
    /// A button that was never locked has no such child and counts as open.
    /// </summary>
    private bool IsLocked(SceneObject button) => button.Child(mLock.Name)?.IsSwitchedOn == true;

    private IEnumerable<(CityWay Way, SceneObject Button)> WaysOut()
    {
        // Includes inactive buttons, so hidden ones are locked or removed too. A way without a
        // button yields nothing; several buttons of the same name yield one pair each.
        var buttons = Object.GetInChildren<Button>(withInactive: true).ToLookup(static b => b.Object.Name);
        return CityWays.All.SelectMany(way => buttons[way.Button ?? way.Name].Select(button => (way, button.Object)));
    }

    private void ShowLock(SceneObject button, int level)
    {
        // With level 10 required, a player at 9 is locked out and one at 10 is not. Without a
        // player the comparison is false, so nothing is locked.
        var isLocked = Global.player?.Level < level;
        button.Get<Image>()!.Look = isLocked ? Looks.Grey : null;
        if (button.Child(mLock.Name) is not { } mark)
        {
            if (!isLocked)
                return;
            mark = mLock.Clone(button);
            // Both this method and IsLocked find the mark by this name; without it, another clone
            // would be added on the next call.
            mark.Name = mLock.Name;
        }

        // After unlocking, the mark stays on the button switched off and is used again.
        mark.SetActive(isLocked);
        mark.GetInChildren<Label>(withInactive: true).First().Text = $"Lv.{level}";
    }
}
