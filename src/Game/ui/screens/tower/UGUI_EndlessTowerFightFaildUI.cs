using ClientCore;
using Engine;

namespace Game;

/// <summary>A floor was lost. Others may go on there; else the run is over.</summary>
public sealed class UGUI_EndlessTowerFightFaildUI : UGUI_UIBase
{
    private const int MostHeroes = 3;

    public GridLayout mHeroGrid = null!;
    public SceneObject mHeroTemeplete = null!;
    public Label mMessage = null!;

    /// <summary>For as long as anybody else can stand.</summary>
    public SceneObject mContinueBtn = null!;
    public Label mContinueCost = null!;
    public SceneObject mLaterBtn = null!;
    public SceneObject mGiveUpBtn = null!;

    private static EndlessTowerData Tower => EndlessTowerData.Instance;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.Fill(mHeroGrid, mHeroTemeplete, "hero", Tower.GetTeam().Take(MostHeroes), static (UGUI_EndlessTowerHeroTipsGrid cell, Card hero) =>
        {
            cell.SelfAttach(hero);
            cell.ShowDeathImg();
        });

        var isOver = Tower.AllDead();
        var end = DungeonManager.Instance.Defeat is { } reason ? $"{reason} These heroes can't go on." : "Your heroes have fallen.";
        mMessage.Text = $"{end}\n{(isOver ? "The climb ends here." : "Others can take over for gold, or begin the stage anew later for free.")}";
        mContinueBtn.SetActive(!isOver);
        mLaterBtn.SetActive(!isOver);

        // There is one climb a day: as long as others can go on, no key ends it.
        mGiveUpBtn.Get<Hotkey>()!.Keys = isOver ? [Key.Enter, Key.Escape] : [];
        mContinueCost.Text = $"{Tower.EndlessTowerInfo?.ChangeMemberCostGold ?? 0:N0}";
    }

    public void onClickContinue() => OnSlectContinue(true, false);

    public void OnSlectContinue(bool IsClickOk, bool isSelect)
    {
        if (IsClickOk)
        {
            UIManager.Instance.Open(new UGUI_DungeonArrayUI.Arguments
            {
                Errand = new EndlessTowerErrand(Tower) { GoesOn = !Tower.NeedRestartDungeon() },
            });
        }
    }

    /// <summary>The climb stays where it is.</summary>
    public void onClickLater()
    {
        DungeonManager.Instance.onLeaveDungeon();
        CloseSelf();
    }

    public void OnSlectGiveUp(bool IsClickOk, bool isSelect)
    {
        if (!IsClickOk)
            return;
        Tower.GiveUp();
        CloseSelf();
    }

    public void onClickGiveup() => OnSlectGiveUp(true, false);
}
