using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Marks on the ground, sounds, and drops that fly to the unit.
public partial class ActorBase
{
    private const string ThreatArrow = "YuJingRed_01";
    private const string ThreatHalf = "YuJingRed_02";
    private const string ThreatCircle = "YuJingRed_03";

    /// <summary>Where marks stand. They are drawn lower: see <see cref="LayDown"/>.</summary>
    private static readonly Vector3 aboveGround = Vector3.UnitY * 0.2f;

    public void ShowDirectionEffect()
    {
        if (mType == ActorType.AT_Enemy)
            enemyDirectionEffect = ShowThreat(enemyDirectionEffect, ThreatArrow, Vector3.UnitZ + aboveGround);
        else if (AimMarks is { } marks)
            marks.mDirectionEffect = ShowAim(marks.mDirectionEffect, "YuJing_01");
    }

    public void ShowHalfRangeEffect(float fRange)
    {
        if (mType == ActorType.AT_Enemy)
            enemyHalfRangeEffect = ShowThreat(enemyHalfRangeEffect, ThreatHalf, aboveGround, fRange);
        else if (AimMarks is { } marks)
            marks.mHalfRangeEffect = ShowAim(marks.mHalfRangeEffect, "YuJing_02", fRange);
    }

    public void ShowRangeEffect(float fRange)
    {
        if (mType == ActorType.AT_Enemy)
            enemyRangeEffect = ShowThreat(enemyRangeEffect, ThreatCircle, aboveGround, fRange);
        else if (AimMarks is { } marks)
            marks.mRangeEffect = ShowAim(marks.mRangeEffect, "YuJing_03", fRange);
    }

    /// <summary>Turns the marks that show where the player aims.</summary>
    public void setSkillEffectDirection(Quaternion quater)
    {
        if (Battle.Current?.Marks is not { } marks)
            return;
        foreach (var mark in (ReadOnlySpan<SceneObject?>)[marks.mDirectionEffect, marks.mHalfRangeEffect, marks.mRangeEffect])
        {
            if (mark.Exists())
                mark.Rotation = quater;
        }
    }

    /// <summary>Takes away the marks of an enemy's skill.</summary>
    public void hideSkillEffect()
    {
        Return(ref enemyDirectionEffect, ThreatArrow);
        Return(ref enemyHalfRangeEffect, ThreatHalf);
        Return(ref enemyRangeEffect, ThreatCircle);

        static void Return(ref SceneObject? mark, string key)
        {
            GameManager.Instance.recycleActorEffect(key, mark);
            mark = null;
        }
    }

    public void ShowBossRangeEffect(float fRange)
    {
        if (Battle.Current?.Marks is not { } marks)
            return;
        marks.mRangeBossEffect = marks.mRangeBossEffect.OrNone() ?? NewEffect("YuJing_04");
        if (marks.mRangeBossEffect is not { } ring)
            return;
        ring.SetActive(true);
        ring.HangBelow(Object, new Vector3(0, 0.3f, 0));
        LayDown(ring, Object.Position.Y);
        ring.LocalScale = new Vector3(fRange * 2);
    }

    /// <summary>Takes the boss's ring away, unless another unit shows it by now.</summary>
    public void HideBossRangeEffect()
    {
        if (Battle.Current is not { } battle || battle.Marks.mRangeBossEffect is not { IsDestroyed: false } ring || ring.Parent != Object)
            return;
        ring.SetActive(false);
        ring.SetParent(battle.Object);
    }

    public void setEffectRange(EffectRangeType eType, Vector3 vScale, float fScaleTime, float fDestroyTime) =>
        setEffectRange(eType, true, Vector3.Zero, vScale, fScaleTime, fDestroyTime);

    /// <summary>Shows a mark that grows.</summary>
    /// <param name="vPos">Where it stays when it does not follow the unit.</param>
    public void setEffectRange(
        EffectRangeType eType, bool bFollowSelf, Vector3 vPos, Vector3 vScale, float fScaleTime, float fDestroyTime)
    {
        if ((eType == EffectRangeType.ERT_Circle ? NewEffect("RangeCircle") : NewEffect("RangeSquare")) is not { } mark)
            return;
        if (bFollowSelf)
            mark.HangBelow(Object);
        else
            mark.Position = vPos;
        mark.LocalRotation = Quaternion.Identity;
        LayDown(mark, mark.Position.Y);
        var growth = mark.GetOrAdd<TweenScale>();
        (growth.from, growth.to, growth.Duration) = (Vector3.One, vScale, fScaleTime);
        growth.ResetToBeginning();
        growth.PlayForward();
        mark.DestroyAfter(fDestroyTime);
    }

    /// <summary>Shows the ring under the hero that the player steers, and the pointer over it.</summary>
    public void setSelfCircle()
    {
        if (!mEffectRangeObject.Exists())
        {
            mEffectRangeObject = NewEffect("NotifyPanel");
            mEffectRangeObject?.HangBelow(Object, Vector3.UnitY * 0.05f);
        }

        mEffectRangeObject?.SetActive(true);
        mArrow?.SetActive(true);
    }

    public void clearSelfCircle()
    {
        mEffectRangeObject.OrNone()?.SetActive(false);
        mArrow?.SetActive(false);
    }

    public void disableRangeObject() => clearSelfCircle();

    /// <summary>Draws a mark over carpets and planks, but below the shoes of whoever stands there.</summary>
    /// <param name="ground">How high the ground is there.</param>
    internal static void LayDown(SceneObject mark, float ground) => mark.Get<ParticleEffect>()?.Lift = ground + 0.06f - mark.Position.Y;

    /// <summary>The player has taken the unit, or left it: the ring and the colours over it tell which one it is.</summary>
    internal void ShowWhoSteers()
    {
        if (mType == ActorType.AT_Self)
            setSelfCircle();
        else
            clearSelfCircle();
        if (!mIsAlive)
            return;
        mLifeBar?.Object.Destroy();
        ShowLifeBar();
    }

    public virtual void playSound(int nIndex)
    {
        if (nIndex < 0 || nIndex >= mSoundList.Count)
            Log.Warning($"Unknown audio source {nIndex} for {Object.Name}");
        else
            mSoundList[nIndex].PlaySound();
    }

    public void stopSound(int nIndex) => mSoundList.ElementAtOrDefault(nIndex)?.Stop();

    /// <summary>Shakes the view when this is the player's hero.</summary>
    public void ShakeCamera(float magnitude, float time, int shakeCnt, bool useChildCamera)
    {
        if (mType == ActorType.AT_Self)
            CameraManager.Instance.ShakeCamera(magnitude, time, shakeCnt, useChildCamera);
    }

    /// <summary>Lets something appear that the unit gets.</summary>
    internal void TakeDrop(EffectName name, Vector3 from, SceneObjReward? reward)
    {
        var effect = GameManager.Instance.getActorEffect(name.Text, GameManager.Instance.getEffect(name.Text), true);
        effect?.Position = from;
        onDropEffect(effect, name.Text, reward);
    }

    /// <summary>Lets a drop fly to the unit and gives the player's side what it holds.</summary>
    /// <param name="szPath">The pool that the effect goes back to.</param>
    public void onDropEffect(SceneObject? effect, string szPath, SceneObjReward? reward)
    {
        if (Battle.Current is not { } battle)
            return;
        effect.OrNone()?.SetParent(battle.Object);
        // Not on the unit: what a drop holds must not be lost with whoever collects it.
        battle.Run(playDropEffect(new PlacedActor(this), effect, szPath, reward));
    }

    private static IEnumerator<Wait?> playDropEffect(
        PlacedActor collector, SceneObject? effect, string szPath, SceneObjReward? reward)
    {
        var figures = effect.OrNone()?.GetInChildren<Animator>().ToArray() ?? [];
        foreach (var figure in figures)
            figure.Play("shiqu");
        yield return Wait.Seconds(1);
        if (effect.Exists() && collector.Actor is { } goal)
        {
            effect.SetParent(goal.Object);
            foreach (var figure in figures)
                figure.Play("xishou");
            TweenPosition.Begin(effect, 0.5f, Vector3.Zero);
        }

        yield return Wait.Seconds(0.5);
        var game = GameManager.Instance;
        game.recycleActorEffect(szPath, effect);
        if (game.getActorEffect("dropAudio", game.getEffect("dropAudio"), true) is { } sound)
        {
            sound.Get<AudioSource>().PlaySound();
            game.recycleActorEffectDelay("dropAudio", sound, 2);
        }

        if (reward is not null)
            Collect(reward, collector.Actor);
        game.mFightUI?.checkGatherInfo();
    }

    private static void Collect(SceneObjReward reward, ActorBase? collector)
    {
        if (reward.RewardType == SceneObjReward.Type.SORT_Buff)
        {
            foreach (var hero in Battle.Current?.Dungeon?.TeamRoles.Values.ToArray() ?? [])
            {
                if (hero.mIsAlive)
                    hero.onHeal(hero, (int)(reward.Num / 10000.0 * hero.Info.MaxLife), false, false, true);
            }

            return;
        }

        var icon = reward.RewardType switch
        {
            SceneObjReward.Type.SORT_Gold => 0,
            SceneObjReward.Type.SORT_Gems => 1,
            SceneObjReward.Type.SORT_Item => 2,
            SceneObjReward.Type.SORT_TowerExp => 3,
            _ => -1,
        };
        if (icon >= 0 && collector is not null)
            GameManager.Instance.mFightFontUI?.setInfo(icon, reward.Num, collector.Object);
    }

    /// <summary>The marks of the hero that the player steers; none for others, and while a video is recorded.</summary>
    private SkillMarks? AimMarks =>
        mType == ActorType.AT_Self && !Global.recordVideoState ? Battle.Current?.Marks : null;

    private SceneObject? NewEffect(EffectName name) =>
        GameManager.Instance.getEffect(name.Text) is { } template ? createEffects(template) : null;

    /// <summary>A mark that goes with the unit.</summary>
    private SceneObject? ShowThreat(SceneObject? shown, EffectName key, Vector3 at, float? range = null)
    {
        var game = GameManager.Instance;
        if ((shown.OrNone() ?? game.getActorEffect(key.Text, game.getEffect(key.Text), true)) is not { } mark)
            return null;
        mark.SetActive(true);
        mark.HangBelow(Object, at);
        LayDown(mark, Object.Position.Y);
        if (range is { } radius)
            mark.LocalScale = new Vector3(radius * 2) / Object.LocalScale;
        return mark;
    }

    /// <summary>A mark that the player turns; the unit's steps carry it.</summary>
    private SceneObject? ShowAim(SceneObject? shown, EffectName name, float? range = null)
    {
        if ((shown.OrNone() ?? NewEffect(name)) is not { } mark)
            return null;
        mark.SetActive(true);
        mark.Position = Object.Position + aboveGround;
        mark.Rotation = Object.Rotation;
        LayDown(mark, Object.Position.Y);
        if (range is { } radius)
            mark.LocalScale = new Vector3(radius * 2);
        return mark;
    }
}
