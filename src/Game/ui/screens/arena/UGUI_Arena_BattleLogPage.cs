using ClientCore;
using Engine;

namespace Game;

/// <summary>The player's fights of late, the newest first.</summary>
public sealed class UGUI_Arena_BattleLogPage : ArenaPage
{
    public GridLayout mBattleLogGroup = null!;
    public UGUI_Arena_BattleLogTipsGrid mBattleLogObj = null!;

    /// <summary>Tells that nobody has fought yet.</summary>
    public SceneObject mNothing = null!;

    public void ShowBattleLogPage(Arena.Info theArenaInfo)
    {
        Appear();
        mBattleLogObj.SetActive(false);
        mNothing.SetActive(theArenaInfo.Records.Count == 0);
        UIManager.Instance.ClearNoActiveChildElment(mBattleLogGroup);
        foreach (var (i, record) in Enumerable.Reverse(theArenaInfo.Records).Index())
            UIManager.Instance.AddChildElementByTemplete(mBattleLogObj.Object, $"BattleLogInfo{i:D3}").Get<UGUI_Arena_BattleLogTipsGrid>()!.Attach(record);
        UIManager.Instance.ReCalculateGridRect(mBattleLogGroup);
    }
}
