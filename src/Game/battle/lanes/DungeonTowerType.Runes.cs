using ClientCore;
using Engine;
using static Game.RuneType;

namespace Game;

// Runes appear beside the lanes. Heroes who think for themselves use them at once; the player chooses the moment.
public sealed partial class DungeonTowerType
{
    /// <summary>The seconds after which runes grow by one step, and how often they do.</summary>
    private const int GrowthTime = 60;
    private const int MostGrowth = 6;

    private static readonly RuneType[] strong = [RT_Attack, RT_Defence];
    private static readonly RuneType[] helpful = [RT_Recover, RT_Speed, RT_StateImmune];

    /// <summary>What lies below each place for runes.</summary>
    private readonly List<SceneObject> runes = [];

    /// <summary>Since when heroes hold a rune, by the ids of their scene objects.</summary>
    private readonly Dictionary<int, (PlacedActor Hero, int Since)> held = [];

    public IDictionary<int, SceneObject> mRuneRebrithEffectDic { get; } = new Dictionary<int, SceneObject>();

    public IDictionary<int, SceneObject> mRuneEffectDic { get; } = new Dictionary<int, SceneObject>();

    public SceneObject? mObjRuneParent { get; private set; }

    public List<SceneObject> GetActiveRunes() => [.. runes.SelectMany(static all => all.Children.Where(static rune => rune.IsActive).Take(1))];

    public void HandOnRune(RuneTrigger rune, ActorBase hero)
    {
        var (id, kind) = (hero.Object.Id, rune.mRuneType);
        var effects = kind == RT_Rebirth ? mRuneRebrithEffectDic : mRuneEffectDic;
        if (effects.Remove(id, out var before))
            before.Destroy();
        effects[id] = rune.mRuneEffect?.Clone(Battle.Root) ?? new SceneObject("rune", Battle.Root);
        effects[id].SetActive(false);
        if (kind == RT_Rebirth && hero.mType == ActorType.AT_Self)
        {
            Screen?.ShowRuneRefreshText("You will rise again once.");
            Screen?.ShowRebirthIcon(true);
        }

        if (rune.Place is { } place)
            Screen?.HideRuneMinimapPoint(place.Name, false);
        if (kind == RT_Rebirth)
            return;
        hero.mHaveRuneType = kind;
        held[id] = (new PlacedActor(hero), mGameTime);
        if (hero.Get<AIOnCharacter>() is not null)
            UseRune(hero);
    }

    public void UseRune(ActorBase actor)
    {
        var kind = actor.mHaveRuneType;
        if (!actor.mIsAlive || kind == RT_None || RowOf(kind) is not { } row)
            return;
        var growth = Math.Clamp((mGameTime - (int)row.RiseAddStartTime_S) / GrowthTime, 0, MostGrowth) * row.RiseAddPercent;

        // The table counts the growth of healing in hundredths.
        if (kind == RT_Recover)
            growth /= 100;
        if (kind == RT_Defence)
            actor.GetOrAdd<AllImmuneState>().setState(row.DurationTime_S);
        else
            DungeonManager.Bless(actor, new(kind, row.RisePercent + growth, row.DurationTime_S));
        if (mRuneEffectDic.Remove(actor.Object.Id, out var effect))
            SetRuneEffect(effect, actor, Math.Max(row.DurationTime_S, 1));
        actor.mHaveRuneType = RT_None;
        held.Remove(actor.Object.Id);
    }

    public void SetRuneEffect(SceneObject obj, ActorBase actor, float endTime)
    {
        obj.HangBelow(actor.Object);
        obj.SetActive(true);
        obj.DestroyAfter(endTime);
    }

    private static Rune? RowOf(RuneType kind) => Global.runeSet.RuneDic.Values.FirstOrDefault(row => (int)row.Type == (int)kind);

    private void InitRunePonit()
    {
        mObjRuneParent = Runtime.Current.Roots.Find("RunePoint");
        foreach (var place in mObjRuneParent?.Children.ToArray() ?? [])
        {
            if (RuneTrigger.Put(place) is { } all)
                runes.Add(all);
        }
    }

    /// <summary>Lets new runes appear when their time has come: one of a rebirth somewhere, any others everywhere.</summary>
    private void RefreshRune()
    {
        if (runes.Count == 0)
            return;
        var dice = Runtime.Current.Random;
        if (IsTimeFor(RT_Rebirth))
            RuneTrigger.Show(runes[dice.Next(runes.Count)], RT_Rebirth);
        else if ((IsTimeFor(RT_Recover) ? helpful : IsTimeFor(RT_Attack) ? strong : null) is { } kinds)
            runes.ForEach(place => RuneTrigger.Show(place, kinds[dice.Next(kinds.Length)]));
        else
            return;
        Screen?.ShowRuneRefreshText("Supplies have been refreshed.");
    }

    private bool IsTimeFor(RuneType kind) => RowOf(kind) is { RefreshRuneTime_S: > 0 and var period } && mGameTime % (int)period == 0;

    /// <summary>Whoever holds a rune for long, or begins to think for itself meanwhile, uses it.</summary>
    private void CheckHeldRunes()
    {
        foreach (var (id, (holder, since)) in held.ToArray())
        {
            if (holder.Actor is not { mIsAlive: true } hero)
                held.Remove(id);
            else if (hero.Get<AIOnCharacter>() is not null || mGameTime - since >= RowOf(hero.mHaveRuneType)?.UseRuneTime_S)
                UseRune(hero);
        }
    }
}
