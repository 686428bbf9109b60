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
        base.onEnemyBackupCreated(actor);
        if (actor is not null)
            Screen?.onSummitBackupSelfCreate(isSelf: false, actor);
    }

    protected override void OnFall(ActorBase unit, bool isOwn)
    {
        if (mArenaState is DungeonState.DS_Prepare or DungeonState.DS_Start && (isOwn ? mCurLivedSelfActor : mCurLivedEnemeyActor).TryDequeue(out var next))
            SummitRoundCoutinue(next, unit, isOwn);
        else
            base.OnFall(unit, isOwn);
    }

    private void SummitRoundCoutinue(Card card, ActorBase fallen, bool isOwn)
    {
        var (position, rotation) = (fallen.Object.Position, fallen.Object.Rotation);
        if (isOwn)
        {
            mSelfActorCount++;
            DungeonManager.Spawner("ActorCreate", position).createSummitArenaActorBackUp(
                card, CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl, Errand.HeroAI!, SheetOf(card), position, rotation, fallen.Object.Name);
        }
        else
        {
            mEnemyActorCount++;
            SendEnemy(card, position, rotation);
        }
    }
}
