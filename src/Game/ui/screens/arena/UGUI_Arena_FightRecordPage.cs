using ClientCore;
using Engine;

namespace Game;

/// <summary>What each hero did and suffered in a battle.</summary>
public sealed class UGUI_Arena_FightRecordPage : Component
{
    private GridLayout mRecordGrid = null!;
    private SceneObject mRecordElement = null!;

    /// <summary>Shows both teams of the last fight in the arena.</summary>
    public void showPage()
    {
        var (attackers, defenders) = (CommonPVPBattleData.Instance.mBattleData?.Attackers ?? [], CommonPVPBattleData.Instance.mBattleData?.Defenders ?? []);
        UIManager.Instance.Fill(mRecordGrid, mRecordElement, "record", Enumerable.Range(0, Math.Max(attackers.Count, defenders.Count)), (UGUI_Arena_FightRecord row, int place) =>
            row.setRecord(attackers.ElementAtOrDefault(place), defenders.ElementAtOrDefault(place), GameManager.Instance.ArenaFight, GameManager.Instance.ArenaEnemyFight));
    }

    /// <summary>Shows the heroes of the last battle against the environment.</summary>
    public void showDungeonRecordPage()
    {
        var fight = GameManager.Instance.DungeonFight;
        UIManager.Instance.Fill(mRecordGrid, mRecordElement, "record", Global.battleData?.Team ?? [],
            (UGUI_Arena_FightRecordTips row, Card card) => row.Attach(card, fight.Cards.GetValueOrDefault(card.ID), fight));
    }
}
