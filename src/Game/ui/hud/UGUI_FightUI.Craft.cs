using Engine;

namespace Game;

// Heroes against those of the computer. All fight by themselves; one of the player's leads, and both sides have heads.
public partial class UGUI_FightUI
{
    private static bool IsCraft => !Global.isPvPBattle && fightMapType == MapType.MT_HeroesCraft_PVAI;

    /// <summary>The heroes of the other side by the names of their objects.</summary>
    public Dictionary<string, ActorHeadInfo> mHeroesCraftEnemyDict { get; } = [];

    /// <summary>Gives each of the player's heroes its head. Whoever leads keeps his mark and his place.</summary>
    public void updateHeroesCraftHeadIcon() =>
        ShowHeads(mActorList.Find(hero => hero == mMainActor) ?? mActorList.FirstOrDefault(), isLeaderMarked: true);

    /// <summary>Shows how a hero of the other side is. The first who come get the heads.</summary>
    public void updateHeroesEnemyHeadIcon(ActorBase actor)
    {
        if (!mHeroesCraftEnemyDict.TryGetValue(actor.Object.Name, out var head))
        {
            var place = mHeroesCraftEnemyDict.Count;
            if (!actor.IsHero || place == MaxMember)
                return;
            mHeroesCraftEnemyDict[actor.Object.Name] = head = new ActorHeadInfo { actor = actor, element = mSummitEnemyHeads[place] };
            Put(head.element, mSummitEnemyHeadObject, place);
            ShowHead(head.element, actor.Object.Name, actor.Info.ID, actor);
            Mark(head.element, isOwn: false);
        }

        ShowLife(head.element!, actor.Info);
        ShowDeath(head.element!, actor.Info.Life < 1);
    }

    private void MarkLeader(ActorBase leader)
    {
        Steer(leader);
        foreach (var head in mDict.Values)
            Mark(head.element, head.actor == leader);
    }

    private void OpenCraft()
    {
        OpenArena();
        mHeroesCraftEnemyDict.Clear();
        HideAll(mSummitEnemyHeads.Select(static head => head.Object));
        mSummitEnemyHeadObject.SetActive(true);
        foreach (var enemy in LiveUnits.Current.Where(static unit => unit.mType == ActorType.AT_Enemy))
            updateHeroesEnemyHeadIcon(enemy);
    }
}
