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
        mRecordElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mRecordGrid);
        if (CommonPVPBattleData.Instance.mBattleData is not { } battle)
            return;
        for (var i = 0; i < Math.Max(battle.Attackers.Count, battle.Defenders.Count); i++)
        {
            UIManager.Instance.AddChildElementByTemplete(mRecordElement, $"record{i}").Get<UGUI_Arena_FightRecord>()!.setRecord(
                battle.Attackers.ElementAtOrDefault(i), battle.Defenders.ElementAtOrDefault(i), GameManager.Instance.ArenaFight, GameManager.Instance.ArenaEnemyFight);
        }
    }

    /// <summary>Shows the heroes of the last battle against the environment.</summary>
    public void showDungeonRecordPage()
    {
        var fight = GameManager.Instance.DungeonFight;
        UIManager.Instance.Fill(mRecordGrid, mRecordElement, "record", Global.battleData?.Team ?? [],
            (UGUI_Arena_FightRecordTips row, Card card) => row.Attach(card, fight.Cards.GetValueOrDefault(card.ID), fight));
    }
}
