/*
 * Delays the arrival of a unit behind an effect. Each create method stores its request in the
 * fields and starts startCreate with a SpawnMode, which holds all that differs between kinds of
 * battle. After the wait the mode reads those fields back, makes or reveals the unit, enlists it
 * and reports it. Then the component's own object is destroyed, so an instance serves one spawn; a
 * second request during the wait would overwrite the first.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Lets one unit appear behind an effect: it waits a moment, makes the unit, hands it to the mode that asked, and goes.
/// Several that begin together finish one after the other.
/// </summary>
public sealed partial class ActorCreate : Component
{
    /// <summary>The effects of a common unit and of a boss.</summary>
    public SceneObject? effectNormal;
    public SceneObject? effectBoss;

    private ActorInfo mInfo = new();
    private string mModelUrl = "";
    private string mAiString = "";
    private string mActorName = "";
    private int mCardID;
    /// <summary>
    /// Stays -1 for modes whose create method sets no other value.
    /// </summary>
    private int mHalidomEffectState = -1;
    private int mIndex;
    private Vector3 mPosition;
    private Quaternion mQuaterRotation = Quaternion.Identity;
    private string mOldActorName = "";
    private bool mbSelf;
    /// <summary>
    /// Filled only by createEnemy and read again after the wait, when the monster may already have
    /// died.
    /// </summary>
    private PlacedActor mActor;

    /// <summary>How much longer the next spawn of the run waits than its mode says.</summary>
    public static float getInterval()
    {
        var turns = Runtime.Current.Single<Turns>();
        // Steps before it is read, so the first spawn waits 0.05 seconds more, the ninth 0.45, the
        // tenth nothing, and then it starts over.
        turns.mCreateInterval = (turns.mCreateInterval + 1) % 10;
        return turns.mCreateInterval * 0.05f;
    }

    /// <summary>A hero of the player's team in a dungeon.</summary>
    /// <param name="rotation">In degrees.</param>
    public void createActor(
        int nHalidomEffectState, int cardId, string modelUrl, string aiString, ActorInfo info, Vector3 position,
        Vector3 rotation, bool bSelf)
    {
        // Begin does not take this and the rotation, so both must be in place before it starts the
        // wait.
        mHalidomEffectState = nHalidomEffectState;
        mQuaterRotation = Turn.FromDegrees(rotation);
        Begin(SpawnMode.Dungeon, cardId, $"{cardId}", modelUrl, aiString, info, position, bSelf);
    }

    /// <summary>A figure of a story.</summary>
    public void createNpc(int cardID, int nIdx, Vector3 pos, Vector3 rotation)
    {
        (mCardID, mIndex, mPosition, mQuaterRotation) = (cardID, nIdx, pos, Turn.FromDegrees(rotation));
        // Goes past Begin, as a story figure is made from its card, index, position and rotation
        // alone, without a sheet or model address.
        Run(startCreate(SpawnMode.Story));
    }

    /// <summary>Reveals a monster that was made and switched off before.</summary>
    public void createEnemy(ActorBase actor, float fTime, bool needShake)
    {
        mActor = new PlacedActor(actor);
        // The copy keeps this wait and shake out of the shared Monster mode. The turn is still
        // added: with fTime 2 the monster appears after 2 to 2.45 seconds.
        Run(startCreate(SpawnMode.Monster with { Wait = fTime, ShakesView = needShake }));
    }

    public void createArenaActor(
        Card card, string modelUrl, string aiString, ActorInfo info, Vector3 position, Quaternion rotation, bool bSelf) =>
        BeginArena(SpawnMode.Arena, card, modelUrl, aiString, info, position, rotation, bSelf);

    /// <param name="oldActorName">Whom the unit takes over from.</param>
    public void createSummitArenaActorBackUp(
        Card card, string modelUrl, string aiString, ActorInfo info, Vector3 position, Quaternion rotation,
        string oldActorName)
    {
        mOldActorName = oldActorName;
        // Not the player's own, so it joins as a friend and steering does not pass to it.
        BeginArena(SpawnMode.SummitBackup, card, modelUrl, aiString, info, position, rotation, false);
    }

    /// <summary>
    /// The mode itself fixes the enemy side, so the false for bSelf does not make a friend of it.
    /// </summary>
    public void createSummitArenaEnemy(
        Card card, string modelUrl, string aiString, ActorInfo info, Vector3 position, Quaternion rotation) =>
        BeginArena(SpawnMode.SummitEnemy, card, modelUrl, aiString, info, position, rotation, false);

    /// <summary>
    /// Takes no rotation, so the guard is turned to the identity.
    /// </summary>
    public void createGuard(int cardId, string modelUrl, string aiString, ActorInfo info, Vector3 position) =>
        Begin(SpawnMode.Guard, cardId, $"{cardId}", modelUrl, aiString, info, position, false);

    /// <summary>
    /// Card 0 does no harm to the boss check, because this mode says itself that the unit is no
    /// boss and the card table is not asked.
    /// </summary>
    public void createGuideActor(
        string modelUrl, string aiString, string actorName, ActorInfo info, Vector3 position, bool bSelf) =>
        Begin(SpawnMode.Guide, 0, actorName, modelUrl, aiString, info, position, bSelf);

    /// <summary>
    /// The mode takes no turns, so the boss comes after exactly its 0.1 seconds.
    /// </summary>
    public void createGuideBoss(string modelUrl, string aiString, string actorName, ActorInfo info, Vector3 position) =>
        Begin(SpawnMode.GuideBoss, 0, actorName, modelUrl, aiString, info, position, false);

    public void createMineRobActor(
        int cardId, string modelUrl, string aiString, ActorInfo info, Vector3 position, bool bSelf) =>
        Begin(SpawnMode.MineRob, cardId, $"{cardId}", modelUrl, aiString, info, position, bSelf);

    /// <param name="rotation">In degrees.</param>
    /// <param name="oldActorName">Whom the unit takes over from.</param>
    public void createEndlessOtherActor(
        int nHalidomEffectState, int cardId, string modelUrl, string aiString, ActorInfo info, Vector3 position,
        Vector3 rotation, string oldActorName)
    {
        mHalidomEffectState = nHalidomEffectState;
        mQuaterRotation = Turn.FromDegrees(rotation);
        mOldActorName = oldActorName;
        Begin(SpawnMode.EndlessTower, cardId, $"{cardId}", modelUrl, aiString, info, position, false);
    }

    /// <summary>
    /// The mode's report does nothing; the unit is only listed among the roles and, if bSelf, given
    /// to the player.
    /// </summary>
    public void createWorldBossActor(
        int cardId, string modelUrl, string aiString, ActorInfo info, Vector3 position, bool bSelf) =>
        Begin(SpawnMode.WorldBoss, cardId, $"{cardId}", modelUrl, aiString, info, position, bSelf);

    /// <summary>Shows the effect of a boss or that of others.</summary>
    public bool setBossEffect(bool isBoss)
    {
        // Either effect may be missing. The argument comes back unchanged, so a caller can set the
        // effect and use the answer in one expression.
        effectBoss?.SetActive(isBoss);
        effectNormal?.SetActive(!isBoss);
        return isBoss;
    }

    private void BeginArena(
        SpawnMode mode, Card card, string modelUrl, string aiString, ActorInfo info, Vector3 position,
        Quaternion rotation, bool bSelf)
    {
        mHalidomEffectState = card.HalidomEffectState;
        mQuaterRotation = rotation;
        Begin(mode, card.ID, $"{card.ID}", modelUrl, aiString, info, position, bSelf);
    }

    private void Begin(
        SpawnMode mode, int cardId, string name, string modelUrl, string aiString, ActorInfo info, Vector3 position,
        bool bSelf)
    {
        mCardID = cardId;
        (mActorName, mModelUrl, mAiString, mInfo, mPosition, mbSelf) = (name, modelUrl, aiString, info, position, bSelf);
        Run(startCreate(mode));
    }

    private IEnumerator<Wait?> startCreate(SpawnMode mode)
    {
        // A mode without turns does not call getInterval, so it leaves the count for others alone.
        // The third spawn of a fresh run in a dungeon waits 1.5 + 0.15 seconds.
        yield return Wait.Seconds(mode.Wait + (mode.TakesTurns ? getInterval() : 0));
        if (mode.ShakesView)
            CameraManager.Instance.ShakeCamera(0.2f, 0.4f, 3, true);
        // Makes nothing if the battle ended during the wait; the effect is still cleared away
        // below.
        mode.Spawn(this);
        // The effect outlasts the unit's arrival by this time and then goes together with this
        // component.
        Object.DestroyAfter(mode.Remains);
    }

    /// <summary>
    /// Kept once for the runtime rather than in each component, since spawns that begin together
    /// are separate components and must share one count.
    /// </summary>
    private sealed class Turns
    {
        public int mCreateInterval;
    }
}
