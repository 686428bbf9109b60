/*
 * Keeps a side fighting while cards wait in its queue. OnFall spawns the next card where the unit
 * fell and skips the base check for a beaten side. That check adds the units on their way to those
 * on the field, so the creation callbacks must lower the count again.
 */
using System.Numerics;
using ClientCore;

namespace Game;

// Those behind the first three: one comes in where somebody of their side has fallen.
public sealed partial class SummitArenaManager
{
    private Queue<Card> mCurLivedSelfActor = [];
    private Queue<Card> mCurLivedEnemeyActor = [];

    public override void onBackupCreated(ActorBase? actor, string oldName)
    {
        mSelfActorCount--;
        if (actor is null)
        {
            // No unit came that could fall later, so an emptied side has to be noticed here.
            CheckOver();
            return;
        }

        Screen?.onSummitBackupSelfCreate(isSelf: true, actor);
        // A fall hands control on only if another hero stands; otherwise the newcomer takes it.
        if (!mSelfDict.Values.Any(static hero => hero.mType == ActorType.AT_Self))
            HandControlTo(actor);
    }

    public override void onEnemyBackupCreated(ActorBase? actor)
    {
        base.onEnemyBackupCreated(actor);
        if (actor is not null)
            Screen?.onSummitBackupSelfCreate(isSelf: false, actor);
    }

    protected override void OnFall(ActorBase unit, bool isOwn)
    {
        if (mArenaState is not (DungeonState.DS_Prepare or DungeonState.DS_Start) || !SummitRoundCoutinue(isOwn, unit.Object.Position, unit.Object.Rotation, unit.Object.Name))
            base.OnFall(unit, isOwn);
    }

    /// <returns>False when nobody of the side waits any more.</returns>
    private bool SummitRoundCoutinue(bool isSelf, Vector3 position, Quaternion rotation, string oldName = "")
    {
        if (!(isSelf ? mCurLivedSelfActor : mCurLivedEnemeyActor).TryDequeue(out var card))
            return false;
        if (isSelf)
        {
            // Raised before the spawn, so a side whose last unit is still coming doesn't count as
            // gone.
            mSelfActorCount++;
            DungeonManager.Spawner("ActorCreate", position).createSummitArenaActorBackUp(
                card, CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl, Errand.HeroAI!, SheetOf(card), position, rotation, oldName);
        }
        else
        {
            mEnemyActorCount++;
            SendEnemy(card, position, rotation);
        }

        return true;
    }
}
