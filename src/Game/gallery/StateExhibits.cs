/*
 * Sets up a scene with one copy of the same unit for each entry of a table, which pairs a name
 * with an action that begins a state. Show prepares the ground, the camera and a battle, places
 * the units in rows and leaves each a repeated check that begins its state. Entries without a
 * state of their own use an empty action.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>One unit for each state that shows on it.</summary>
public sealed class StateExhibits : IExhibits
{
    private const int PerRow = 5;
    private const float Seconds = 10_000;

    private static readonly (string Name, Action<ActorBase> Begin)[] states =
    [
        ("stunned", static u => u.Add<stunsState>().setState(-1, Seconds, true)),
        ("disarmed", static u => u.Add<disarmState>().setState(-1, Seconds, true)),
        ("poisoned", static u => u.Add<poison>().setState(null, -1, 0, 0, 0, Seconds)),
        ("chilled", static u => u.Add<changeColorState>().setState(new Color(0, 0, 1), Seconds)),
        ("stronger by an aura", static u =>
        {
            var state = u.Add<damageIncreaseState>();
            state.setState(-1, Seconds, 1000, true, true, false);
            state.playEffect();
        }),
        ("suffers less", static u => u.Add<reduceDamageState>().setState(Seconds, 8000)),
        ("strikes back", static u => u.Add<reboundDamageState>().setState(-1, Seconds, 1000)),
        ("invisible", static u => u.Add<invisibleState>().setState(Seconds)),
        ("a ghost", static u => u.Add<ActorGhostState>().setState(Seconds)),
        ("as always", static _ => { }),
    ];

    public IEnumerable<Exhibit> List(GalleryContent content) => [new Exhibit("scene", "States", () => Show(content.Folder))];

    private static void Show(string content)
    {
        var eye = Sparring.SetGround(content);
        eye.Position = new Vector3(0, 6, 11.5f);
        eye.LookAt(new Vector3(0, 0.9f, 0));
        Battle.Begin();
        for (var i = 0; i < states.Length; i++)
        {
            var unit = Sparring.Place("heroes/axe", states[i].Name, ActorType.AT_Friend, null);
            var (row, place) = (i / PerRow, i % PerRow);
            // Each row shifts by half a place, and the 0.25 centres both together: the first row
            // runs from x = -5.4 to 4.2, the second from -4.2 to 5.4.
            unit.Object.Position = new Vector3((place - PerRow / 2 + row * 0.5f - 0.25f) * 2.4f, 0, 1.5f - row * 3);
            unit.LookAtTarget(unit.Object.Position + Vector3.UnitZ);
            // Taken out of the array now, because the loop shares one i among the closures: read
            // later, it would be 10, past the end.
            var begin = states[i].Begin;
            // Units take up their fight with their first step.
            unit.Repeat(() =>
            {
                // Leaves a unit alone that already carries a StateBase, so repeating does not
                // begin another on top.
                if (!unit.Object.GetAll<StateBase>().Any())
                    begin(unit);
            }, 0.1, 1);
        }
    }
}
