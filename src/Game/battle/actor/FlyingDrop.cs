/*
 * Plays a drop over several frames: it stays in place for a second, flies half a second into the
 * collector, then its effect is recycled and the reward is handed out. A buff heals the team,
 * while the other kinds are only passed on for display at the collector.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>What a broken thing or a fallen enemy leaves: it flies to a unit and gives the player's side what it holds.</summary>
/// <param name="pool">Where the effect goes back to.</param>
internal sealed class FlyingDrop(SceneObject? effect, string pool, SceneObjReward? reward)
{
    public IEnumerator<Wait?> FlyTo(PlacedActor collector)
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
            // As a child of the unit, the effect heads for the unit's own origin and so follows it
            // while it walks.
            TweenPosition.Begin(effect, 0.5f, Vector3.Zero);
        }

        // As long as the flight; a shorter wait would recycle the effect in mid-air.
        yield return Wait.Seconds(0.5);
        var game = GameManager.Instance;
        game.recycleActorEffect(pool, effect);
        if (game.getActorEffect("dropAudio", game.getEffect("dropAudio"), true) is { } sound)
        {
            sound.Get<AudioSource>().PlaySound();
            game.recycleActorEffectDelay("dropAudio", sound, 2);
        }

        // Reached even if the effect or the collector is gone, so a buff still heals.
        if (reward is not null)
            Give(reward, collector.Actor);
        game.mFightUI?.checkGatherInfo();
    }

    private static void Give(SceneObjReward reward, ActorBase? collector)
    {
        if (reward.RewardType == SceneObjReward.Type.SORT_Buff)
        {
            // Iterates over a copy, so a heal may change the team's list.
            foreach (var hero in Battle.Current?.Dungeon?.TeamRoles.Values.ToArray() ?? [])
            {
                // Ten-thousandths of each hero's own maximum: 500 at MaxLife 2000 heals 100.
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
}
