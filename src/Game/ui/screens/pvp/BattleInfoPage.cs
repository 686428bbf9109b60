using Engine;

namespace Game;

/// <summary>A page of the window over a battle between players. Only one of them is seen at a time.</summary>
public abstract class BattleInfoPage : Component
{
    protected UGUI_PvPBattleInfoUI Window => Object.GetInParents<UGUI_PvPBattleInfoUI>()!;

    /// <summary>Shows this page from its beginning, in place of the one before.</summary>
    protected void Appear()
    {
        Window.Turn(this);
        StopRoutines();
    }
}
