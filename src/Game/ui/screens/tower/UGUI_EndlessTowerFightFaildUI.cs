using Engine;

namespace Game;

/// <summary>A floor was lost, and the run with it.</summary>
public sealed class UGUI_EndlessTowerFightFaildUI : UGUI_UIBase
{
    private const int MostHeroes = 3;

    public GridLayout mHeroGrid = null!;
    public SceneObject mHeroTemeplete = null!;

    public override void InitUI()
    {
        base.InitUI();
        mHeroTemeplete.SetActive(false);
    }

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.ClearNoActiveChildElment(mHeroGrid);
        foreach (var hero in EndlessTowerData.Instance.GetTeam().Take(MostHeroes))
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mHeroTemeplete).Get<UGUI_EndlessTowerHeroTipsGrid>()!;
            cell.SelfAttach(hero);
            cell.ShowDeathImg();
        }
    }

    public void onClickGiveup()
    {
        Global.mRuneEffect = null;
        Global.mCurentRuneType = RuneType.RT_None;
        Global.mRuneRebrithList.Clear();
        DungeonManager.Instance.onLeaveDungeon();
        CloseSelf();
    }
}
