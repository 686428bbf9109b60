/*
 * Lists the recorded fights in a grid, one row each, or a notice when there are none.
 * ShowBattleLogPage brings the page up and draws it, while Draw alone renews the rows.
 */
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
        Draw(theArenaInfo);
    }

    public void Draw(Arena.Info theArenaInfo)
    {
        mNothing.SetActive(theArenaInfo.Records.Count == 0);
        // Called through Enumerable, since a list's own Reverse would turn the records round in
        // place.
        UIManager.Instance.Fill(mBattleLogGroup, mBattleLogObj.Object, "BattleLogInfo", Enumerable.Reverse(theArenaInfo.Records),
            static (UGUI_Arena_BattleLogTipsGrid row, Arena.RecordInfo record) => row.Attach(record));
    }
}
