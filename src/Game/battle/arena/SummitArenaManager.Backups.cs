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
            CheckOver();
            return;
        }

        Screen?.onSummitBackupSelfCreate(isSelf: true, actor);
        if (!mSelfDict.Values.Any(static hero => hero.mType == ActorType.AT_Self))
            HandControlTo(actor);
    }

    public override void onEnemyBackupCreated(ActorBase? actor)
    {
        mEnemyActorCount--;
        if (actor is null)
            CheckOver();
        else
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
        var model = CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl;
        var spawner = DungeonManager.Spawner("ActorCreate", position);
        if (isSelf)
        {
            mSelfActorCount++;
            spawner.createSummitArenaActorBackUp(card, model, Errand.HeroAI!, SheetOf(card), position, rotation, oldName);
        }
        else
        {
            mEnemyActorCount++;
            spawner.createSummitArenaEnemy(card, model, EnemyAI, SheetOf(card), position, rotation);
        }

        return true;
    }
}
