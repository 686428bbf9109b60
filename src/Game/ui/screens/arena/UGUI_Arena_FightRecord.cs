/*
 * Sets two opposing heroes side by side, each measured against the totals of its own side.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Two heroes who stood at the same place of their teams.</summary>
public sealed class UGUI_Arena_FightRecord : Component
{
    public UGUI_Arena_FightRecordTips mSelfElement = null!;
    public UGUI_Arena_FightRecordTips mEnemyElement = null!;

    public void setRecord(Card? selfCard, Card? enemyCard, FightRecords own, FightRecords others)
    {
        Show(mSelfElement, selfCard, own);
        Show(mEnemyElement, enemyCard, others);
    }

    /// <summary>
    /// The longer team leaves places without an opponent; that half is hidden. A hero without a
    /// record gets the default one.
    /// </summary>
    private static void Show(UGUI_Arena_FightRecordTips cell, Card? card, FightRecords side)
    {
        cell.SetActive(card is not null);
        if (card is not null)
            cell.Attach(card, side.Cards.GetValueOrDefault(card.ID), side);
    }
}
