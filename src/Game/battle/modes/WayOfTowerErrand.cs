using ClientCore;

namespace Game;

/// <summary>A stage of the Way of the Tower, which leads back there however it ends.</summary>
public sealed class WayOfTowerErrand : StageErrand
{
    public override DungeonInfoType PageKind => DungeonInfoType.T_Tower;

    public override string Task => UGUI_WayOfTowerItem.TaskOf(DungeonSet.Instance.getDungeon(Stage));

    public override string AttemptsCaption => "Reward Attempts:";

    public override bool NeedsAttempts => false;

    public override bool HasConditions => false;

    public override string Home => "WayOfTower";

    /// <summary>A victory has closed its stage and opened the next one, which the overview shows.</summary>
    public override void Return(bool isAgain) => base.Return(isAgain && !DungeonManager.Instance.mCurDungeonResult);
}
