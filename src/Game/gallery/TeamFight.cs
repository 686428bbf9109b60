using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Two teams that fight on a battle map until one of them has fallen, and then again. Nobody steers them.</summary>
/// <param name="heroes">Who fights for the player, such as "heroes/Axe"; larger teams begin again with the first.</param>
/// <param name="monsters">Who fights against them.</param>
/// <param name="size">How many fight on each side.</param>
/// <param name="lives">How many times their own life they have.</param>
public sealed class TeamFight(IReadOnlyList<string> heroes, IReadOnlyList<string> monsters, int size, int lives)
{
    private const int Map = 2;
    private const int Columns = 5;
    private const float Gap = 2.2f;

    /// <summary>Monsters usually come in greater numbers than heroes.</summary>
    private const int MonsterStrength = 3;

    private readonly List<ActorBase> units = [];
    private ActorBase? lastFallen;

    /// <summary>Shows life bars and the numbers of hits.</summary>
    public bool HasNumbers { get; init; }

    /// <summary>Opens the content and goes to the map; the fight begins as soon as it is there.</summary>
    public void Begin(string content)
    {
        GameContent.Open(content);
        GameUpdate.Instance.Run(Fight());
    }

    private IEnumerator<Wait?> Fight()
    {
        for (var settings = LiveWindow.LoadTables(); settings.MoveNext();)
            yield return settings.Current;
        SceneManager.Instance.OnRealStartLoadMap(Map, MapType.MT_Story);
        yield return Wait.Until(static () => SceneManager.Instance.mGameCamera is not null);
        if (HasNumbers)
            UIManager.Instance.OpenUIAsync("FightFontUI");
        while (true)
        {
            Meet();
            while (Standing(true) is { } next && Standing(false) is not null)
            {
                Battle.Current!.mainCharacter ??= next.Object;
                yield return null;
            }

            Battle.Current!.Ending.Decide(Standing(true) is not null);
            CameraManager.Instance.onLastHit(lastFallen!.Object.Position);
            yield return Wait.RealSeconds(2);
            Global.OpenAI = false;
            foreach (var winner in units.Where(static u => u.mIsAlive))
                winner.mAnimator?.Play("winIdle");
            yield return Wait.Seconds(4);
        }
    }

    private ActorBase? Standing(bool isPlayerSide) => units.Find(u => u.mIsAlive && u.IsPlayerSide == isPlayerSide);

    private void Meet()
    {
        Battle.Begin().Told += deed => lastFallen = deed.Kind == DeedKind.Dies ? deed.Actor : lastFallen;
        ActorManager.Instance.removeAllActor();
        CameraManager.Instance.InitCameraSet();
        Global.battleData = new BattleData();
        Global.OpenAI = true;
        units.Clear();
        for (var i = 0; i < size; i++)
        {
            // The first of a row stands in its middle.
            var column = i % Columns;
            var place = new Vector3((column % 2 == 0 ? column : -column - 1) / 2 * Gap, 0, 5 + i / Columns * Gap);
            Join(heroes[i % heroes.Count], i == 0 ? ActorType.AT_Self : ActorType.AT_Friend, -place);
            Join(monsters[i % monsters.Count], ActorType.AT_Enemy, place);
        }

        Battle.Current!.mainCharacter = units[0].Object;
        CameraManager.Instance.setCameraPosition(units[0].Object.Position);
    }

    private void Join(string model, ActorType side, Vector3 at)
    {
        GameObjectPoolMgr.Instance.Prepare(model, Path.GetFileName(model));
        var row = CardTemplateSet.Instance.Cards.Values.First(card => card.ModelUrl.Equals(model, StringComparison.OrdinalIgnoreCase));
        var card = new Card(new Card.MetaData { ID = row.ID, Level = 1 }) { DamageAmplifyEx = 10000, DamageResistEx = 10000 };
        var strength = side == ActorType.AT_Enemy ? MonsterStrength : 1;
        card.Life = card.CurLife = row.Life * lives * strength;
        card.Attack *= strength;
        foreach (var id in row.Skills.Where(static id => id > 0))
        {
            card.Skills.Add(id);
            Global.battleData!.Skills[id] = ActorInfo.FromTable(id);
        }

        var unit = ActorManager.Instance.AddActor(
            model, "AIHeroArena", $"{row.Name} {units.Count}", at, -1, new ActorInfo(card, MapType.MT_Dungeon), row.IsHero, row.IsBoss, side, null)
            ?? throw new InvalidOperationException($"There is no unit {model}.");
        unit.LookAtTarget(unit.Object.Position with { Z = 0 });
        units.Add(unit);
    }
}
