using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Two teams that fight on a battle map until one of them has fallen, and then again. Nobody steers them.</summary>
/// <param name="models">The units of each team in order, such as "heroes/Axe"; larger teams begin again with the first.</param>
/// <param name="size">How many fight on each side.</param>
/// <param name="lives">How many times their own life they have.</param>
public sealed class TeamFight(string[] models, int size, int lives)
{
    private const int Map = 2;
    private const int Columns = 5;
    private const float Gap = 2.2f;

    private readonly List<ActorBase> units = [];

    public IReadOnlyList<ActorBase> Units => units;

    /// <summary>Opens the content and goes to the map; the fight begins as soon as it is there.</summary>
    public void Begin(string content)
    {
        GameContent.Open(content);
        GameUpdate.Instance.Run(Fight());
    }

    private IEnumerator<Wait?> Fight()
    {
        for (var settings = Global.loadSettings(); !Global.settingsLoaded && settings.MoveNext();)
            yield return settings.Current;
        SceneManager.Instance.OnRealStartLoadMap(Map, MapType.MT_Story);
        yield return Wait.Until(static () => SceneManager.Instance.mGameCamera is not null);
        while (true)
        {
            Meet();
            yield return Wait.Until(() => units.All(static u => u.IsPlayerSide || !u.mIsAlive) || units.All(static u => !u.IsPlayerSide || !u.mIsAlive));
            Global.isDungeonOver = true;
            CameraManager.Instance.onLastHit(units.Last(static u => !u.mIsAlive).Object.Position);
            yield return Wait.RealSeconds(2);
            Global.OpenAI = false;
            foreach (var winner in units.Where(static u => u.mIsAlive))
                winner.mAnimator?.Play("winIdle");
            yield return Wait.Seconds(4);
        }
    }

    private void Meet()
    {
        Battle.Begin();
        ActorManager.Instance.removeAllActor();
        CameraManager.Instance.InitCameraSet();
        Global.battleData = new BattleData();
        Global.OpenAI = true;
        Global.isDungeonOver = false;
        units.Clear();
        for (var i = 0; i < size; i++)
        {
            // The first of a row stands in its middle.
            var column = i % Columns;
            var place = new Vector3((column % 2 == 0 ? column : -column - 1) / 2 * Gap, 0, 5 + i / Columns * Gap);
            Join(models[i % models.Length], i == 0 ? ActorType.AT_Self : ActorType.AT_Friend, -place);
            Join(models[(i + models.Length / 2) % models.Length], ActorType.AT_Enemy, place);
        }

        Battle.Current!.mainCharacter = units[0].Object;
        CameraManager.Instance.setCameraPosition(units[0].Object.Position);
    }

    private void Join(string model, ActorType side, Vector3 at)
    {
        GameObjectPoolMgr.Instance.Prepare(model, Path.GetFileName(model));
        var row = CardTemplateSet.Instance.Cards.Values.First(card => card.ModelUrl.Equals(model, StringComparison.OrdinalIgnoreCase));
        var card = new Card(new Card.MetaData { ID = row.ID, Level = 1 }) { DamageAmplifyEx = 10000, DamageResistEx = 10000 };
        card.Life = card.CurLife = row.Life * lives;
        foreach (var id in row.Skills.Where(static id => id > 0))
        {
            card.Skills.Add(id);
            Global.battleData!.Skills[id] = Sparring.SkillOf(SkillTemplateSet.Instance.getSkillTemplate(id))!;
        }

        var name = side == ActorType.AT_Enemy ? $"dark {row.Name} {units.Count}" : $"{row.Name} {units.Count}";
        var unit = ActorManager.Instance.AddActor(
            model, "AIHeroArena", name, at, -1, new ActorInfo(card, MapType.MT_Dungeon), row.IsHero, row.IsBoss, side, null)
            ?? throw new InvalidOperationException($"There is no unit {model}.");
        unit.LookAtTarget(unit.Object.Position with { Z = 0 });
        units.Add(unit);
    }
}
