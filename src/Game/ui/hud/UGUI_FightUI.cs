using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// The screen of every kind of battle. It stays from one battle to the next and is only hidden, so each opening sets it
/// up anew.
/// </summary>
public partial class UGUI_FightUI : UGUI_UIBase, IFightUI
{
    public SceneObject? mScreenBlack { get; private set; }

    public override void OpenWindow()
    {
        base.OpenWindow();
        RestControls();
        foreach (var obj in mFightCommonObjs)
            obj.SetActive(true);
    }

    public override void CloseWindow()
    {
        ReleaseControls();
        base.CloseWindow();
    }

    protected override void OnCreate() => GameManager.Instance.mFightUI = this;

    public void checkGatherInfo()
    {
    }

    public void setTopRightLabel(string szText)
    {
    }

    public void showMonsterGuide(int nImgID)
    {
    }

    public IEnumerator<Wait?> showSpecialQuest()
    {
        yield break;
    }

    public IEnumerator<Wait?> onScreenBlack()
    {
        yield break;
    }

    public void FightEnd(bool isWin, Dungeon.Settlement settlement)
    {
    }

    public void HolloksExpulsionFightEnd(bool win, int changedScore, int curScore)
    {
    }

    public void showSummitArenaResultPage(bool isWin, IReadOnlyList<bool> resultList, int newRank, int oldRank)
    {
    }
}
