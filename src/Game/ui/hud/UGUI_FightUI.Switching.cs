/*
 * Moves the player's lead from one hero to another, in ordinary, watched and online battles. Key
 * and head presses meet in changeHero, which passes online battles to ChangeOnline, watched ones
 * to changeArenaHero and the rest to SwitchTo. In Herocraft and single tower battles only a
 * request goes out, and OnSwitchPvPActor carries out the change here. The paths share mMainActor,
 * the battle's mainCharacter and the mType of the heroes. Lead sets the last two for the new hero
 * alone, so its callers deal with the former one.
 */
using ClientCore;
using Engine;

namespace Game;

// Every way in which the player comes to steer another hero.
public partial class UGUI_FightUI
{
    /// <summary>False where heroes fight by themselves, or are those of others: a look at them takes the buttons away, so no key leads there by accident.</summary>
    private static bool LeadsSeveral => Global.isPvPBattle ? OnlineGame is BattleGame.GameType.GT_Herocraft or BattleGame.GameType.GT_SingleTower : !IsWatched;

    /// <summary>The head of the next hero that lives.</summary>
    private UGUI_FightUIHeadElement? NextHead
    {
        get
        {
            var current = mDict.IndexOf(szCurMainActorName);
            // Starts one past the current hero and wraps around without reaching him again: with
            // three heroes and the current at 1, it tries 2, then 0. A lone hero gives null.
            for (var i = 1; i < mDict.Count; i++)
            {
                if (mDict.GetAt((current + i) % mDict.Count).Value is { actor.mIsAlive: true, element: { } head })
                    return head;
            }

            return null;
        }
    }

    /// <summary>A press on a head, whose object is named after its hero.</summary>
    public void onClickChangeHero(SceneObject obj)
    {
        // In an online siege a press does nothing, and neither does the key for the next hero,
        // which comes through here too.
        if (!Global.isPvPBattle || OnlineGame != BattleGame.GameType.GT_Siege)
            changeHero(obj.Name);
    }

    /// <summary>Switches to the next hero that lives.</summary>
    public void onClickNextHero()
    {
        if (NextHead is { } head)
            onClickChangeHero(head.Object);
    }

    /// <summary>
    /// Needs a living hero under that name in mDict, except online, where ChangeOnline makes its
    /// own checks.
    /// </summary>
    public void changeHero(string szName)
    {
        if (Global.isPvPBattle)
        {
            ChangeOnline(szName);
            return;
        }

        if (mDict.GetValueOrDefault(szName)?.actor is not { mIsAlive: true } hero)
            return;
        if (IsWatched)
        {
            // The hero already in the lead is AT_Self, so choosing him again ends here.
            if (hero.mType != ActorType.AT_Friend)
                return;
            // The former leader must step down first, because changeArenaHero only clears his
            // circle and would leave two heroes as AT_Self.
            if (Hero is { } before)
                before.mType = ActorType.AT_Friend;
            changeArenaHero(szName);
        }
        else if (CanTakeOver(hero))
        {
            SwitchTo(hero);
            ShowRuneOf(hero);
            Fight?.GuideFight?.TryCompleteStep(GuideFightEvent.HeroTaken);
        }
    }

    /// <summary>Gives a hero that came back to a player who steers none.</summary>
    public void heroReviveOnBattle(string szName)
    {
        // Does nothing while the battle still has a main character, so a revival never takes the
        // lead from a hero who is being steered.
        if (Global.isPvPBattle || IsWatched || Fight?.mainCharacter.Exists() == true ||
            mDict.GetValueOrDefault(szName)?.actor is not { mIsAlive: true } hero)
            return;
        // Asked before Lead, which makes every hero AT_Self and would hide the difference.
        if (hero.mType != ActorType.AT_Self)
            HitBtnEffect();
        if (Global.isAutoFight && hero.Get<AIOnCharacter>() is null)
            AIFactory.Instance.AddAIScript(hero.Object, "AIHeroBattle", hero);
        clearCurControl();
        Lead(hero);
        setMainActor(hero);
        repositionHeadIcon();
        updateSkillBtns();
    }

    /// <summary>Where all heroes fight by themselves, only the view changes.</summary>
    public void changeArenaHero(string szName)
    {
        // Unlike changeHero, this takes a fallen hero too; only an unknown name is turned away.
        if (mDict.GetValueOrDefault(szName)?.actor is not { } hero)
            return;
        mMainActor?.clearSelfCircle();
        mMainActor = hero;
        Lead(hero);
        if (IsCraft)
            MarkLeader(hero);
    }

    /// <summary>The battle server has switched.</summary>
    /// <param name="cdTime">Without effect.</param>
    public void OnSwitchPvPActor(
        ActorBase? srcActor, ActorBase selectactor, int cdTime, float x, float y, float z, float oriX, float oriY, float oriZ)
    {
        // Without a source the hero shown as main counts as the one who leaves. If he is also the
        // one selected, nothing has changed and the method ends.
        srcActor ??= selectactor != mMainActor ? mMainActor : null;
        if (srcActor is null)
            return;
        onShowCastProcessEnd();
        // Comes before Lead, so that a hero who is both source and target still ends as AT_Self.
        srcActor.mType = ActorType.AT_Friend;
        Lead(selectactor);
        setMainActor(selectactor);
        mMainActor = selectactor;
        srcActor.ShowWhoSteers();
        selectactor.ShowWhoSteers();
        repositionHeadIcon();
        updateSkillBtns();
        Fight?.Online?.SetPvPActorPos(selectactor, x, y, z, oriX, oriY, oriZ);
    }

    /// <summary>Hands the lead over between heroes that fight by themselves; the one before stands still.</summary>
    /// <returns>False when the hero cannot take it.</returns>
    public bool HeroesChangeHero(string szName)
    {
        // Lead turns the leader into AT_Self, so he cannot be handed the lead a second time.
        if (mDict.GetValueOrDefault(szName)?.actor is not { mType: ActorType.AT_Friend } hero)
            return false;
        if (mMainActor is { } before)
        {
            // A fallen leader keeps his type, while his circle and AI go in either case.
            if (before.mIsAlive)
                before.mType = ActorType.AT_Friend;
            before.clearSelfCircle();
            before.Get<AIOnCharacter>()?.Destroy();
            before.RunStop();
        }

        mMainActor = hero;
        Lead(hero);
        // Added only where none is present, so a hero who already fights by himself doesn't get a
        // second AI.
        if (hero.Get<AIOnCharacter>() is null)
            AIFactory.Instance.AddAIScript(hero.Object, AISwitch.GetChangeAIName(ActorType.AT_Friend), hero);
        return true;
    }

    public bool HeroesChangeNextHero()
    {
        // Takes the first fit hero in the order of mDict, not the one after the leader: if 0 falls
        // while leading, 1 follows; if 2 leads next, 0 would come before 1 were he alive and
        // AT_Friend.
        var next = mDict.Values.Select(static head => head.actor).FirstOrDefault(static hero => hero is { mIsAlive: true, mType: ActorType.AT_Friend });
        if (next is null || !HeroesChangeHero(next.Object.Name))
            return false;
        MarkLeader(next);
        return true;
    }

    /// <summary>In every frame: the key hangs on the head of the hero whom it would hand over.</summary>
    private void ShowNextHero()
    {
        var next = LeadsSeveral ? NextHead : null;
        foreach (var slot in mElements)
        {
            var head = slot.Get<UGUI_FightUIHeadElement>()!;
            // When next is null no head equals it, so every key is hidden.
            head.mNextKey?.SetActive(head == next);
        }
    }

    /// <summary>
    /// The main hero can be taken again only when the battle's main character is gone. That check
    /// needs a running battle.
    /// </summary>
    private bool CanTakeOver(ActorBase hero) => hero != mMainActor || !Fight!.mainCharacter.Exists();

    /// <summary>
    /// Leaves mMainActor and the former leader untouched. Without a battle, type and circle are
    /// still set.
    /// </summary>
    private static void Lead(ActorBase hero)
    {
        Fight?.mainCharacter = hero.Object;
        hero.mType = ActorType.AT_Self;
        hero.setSelfCircle();
    }

    private void SwitchTo(ActorBase hero)
    {
        if (hero.mType != ActorType.AT_Self)
            HitBtnEffect();
        onShowCastProcessEnd();
        // Taking the same hero again skips this, or he would be made a friend and given an AI just
        // before he leads.
        if (mMainActor is { } before && before != hero)
        {
            before.clearSelfCircle();
            before.mType = ActorType.AT_Friend;
            if (before.mIsAlive && before.Get<AIOnCharacter>() is null)
                AIFactory.Instance.AddAIScript(before.Object, AISwitch.GetChangeAIName(ActorType.AT_Friend), before);
        }

        Lead(hero);
        setMainActor(hero);
        hero.RunStop();
        hero.mNextSkillID = -1;
        // An AI left on him would act alongside the player; under auto fight it is kept.
        if (!Global.isAutoFight)
            hero.Get<AIOnCharacter>()?.Destroy();
        repositionHeadIcon();
        updateSkillBtns();
    }

    private void ChangeOnline(string name)
    {
        if (Fight is not { Online: { } online } battle)
            return;
        if (OnlineGame == BattleGame.GameType.GT_SingleTower)
        {
            // An unknown name falls back to the current index, which the next check rejects, so no
            // request is sent.
            var index = mElements.FirstOrDefault(slot => slot.Name == name)?.Get<UGUI_FightUIHeadElement>()?.PVPActorIndex ?? online.CurActorIndex;
            if (index != online.CurActorIndex && online.AllActors.TryGetValue(index, out var chosen) && chosen.mIsAlive)
                online.battleClient?.changeCtrlHero(index);
        }
        else if (mDict.GetValueOrDefault(name)?.actor is not { mIsAlive: true } hero)
        {
        }
        else if (OnlineGame == BattleGame.GameType.GT_Herocraft)
        {
            // The server knows heroes by index, so the index is found from the actor. Nothing
            // changes on the screen yet.
            foreach (var (index, actor) in online.AllActors)
            {
                if (actor == hero && hero != mMainActor)
                    online.battleClient?.switchActor(index);
            }
        }
        else
        {
            SetRuneIconActive(false);
            // Other online modes only move the main character; the controller depends on whether
            // the chosen hero is still mMainActor, which stays as it was.
            HideOrShowPlayerController(hero == mMainActor);
            battle.mainCharacter = hero.Object;
        }
    }
}
