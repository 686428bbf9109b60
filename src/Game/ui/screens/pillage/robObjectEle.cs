/*
 * Sums up one rival: name, face, strength, the buttons that fit and a guess at the difficulty from
 * the levels.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Somebody to hunt, in short. Players are attacked, robots swept.</summary>
public sealed class robObjectEle : Component
{
    private const int Near = 5;

    public Label mRobObjName = null!;

    /// <summary>The buttons for players, then those for robots.</summary>
    public SceneObject[] mBtnGroups = null!;
    public UGUI_DungeonArray_HeroTipsGrid mIconInfo = null!;
    public Label mBattlePoint = null!;
    public Label mChance = null!;

    /// <summary>
    /// Null until the first Attach; the window's click handlers read its Index.
    /// </summary>
    public PillageSystem.Target? mMyTarget { get; private set; }

    public void Attach(PillageSystem.Target mTarget)
    {
        mMyTarget = mTarget;
        mRobObjName.Text = Label.Plain(mTarget.Name);
        mBtnGroups[0].SetActive(!mTarget.IsRobot);
        mBtnGroups[1].SetActive(mTarget.IsRobot);
        mIconInfo.Attach(mTarget.Cards.FirstOrDefault(), true);
        mIconInfo.mLevelTextLabel.Show($"{mTarget.Level}");
        mBattlePoint.Text = $"Vemt of the fighters: {mTarget.Cards.Sum(static card => card.BattlePoint):N0}";
        // Against a player of level 30, a rival of 35 or more is Hard, of 25 or less Easy, and 26
        // to 34 Normal. Without a player, 0 is taken as the level.
        mChance.Text = (mTarget.Level - (Global.player?.Level ?? 0)) switch
        {
            >= Near => "Hard",
            <= -Near => "Easy",
            _ => "Normal",
        };
    }
}
