using System.Diagnostics;
using System.Reflection;
using Engine;
using Game;

namespace Weaver.Tests;

public sealed class WeaverTests : IDisposable
{
    private readonly Runtime game = new();
    private readonly List<MethodBase> patched = [];
    private readonly Shapes shapes = new(3);

    public void Dispose()
    {
        foreach (var method in patched)
            PatchSlot.Fill(method, game, null);
        game.Dispose();
    }

    [Fact]
    public void SlotsAreWhereTheRulesWantThem()
    {
        // Generic and OnStack are missing from the list: one has a type parameter, the other takes
        // a span, which cannot be boxed into an array of objects. Ordinal order puts capitals
        // before small letters.
        Assert.Equal(
            [".ctor", "Endless", "Fails", "Filled", "Guarded", "Mixed", "Several", "Short", "get_Start", "set_Start"],
            Members(typeof(Shapes)).Where(PatchSlot.Has).Select(static m => m.Name).Order(StringComparer.Ordinal));
        Assert.DoesNotContain(Members(typeof(Closed)), PatchSlot.Has);
        Assert.DoesNotContain(Members(typeof(ShapesBase)), PatchSlot.Has);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WithNothingToStandInMethodsDoWhatTheyDid(bool isAsked)
    {
        if (isAsked)
        {
            foreach (var method in Members(typeof(Shapes)).Where(PatchSlot.Has))
                Patch(method, static _ => false);
        }

        var (counted, done) = (1, new List<int>());
        Assert.Equal((1, 6, 3), (Shapes.Short(), new Shapes(3).Basis, new Shapes(3).Start));
        Assert.Equal("2 b (3, 4.5)", shapes.Mixed(2, "b", (3, 4.5f)));
        Assert.True(shapes.Filled("abc", new DateTime(2000, 1, 20), ref counted, out var reversed));
        // counted grows by 3 letters and day 20: 1 + 3 + 20 = 24.
        Assert.Equal((24, "cba"), (counted, reversed));
        // Start begins at 3 and the finally block raises it in both calls, also after the division
        // by zero, so it is 5 when read last.
        Assert.Equal((5, -1, 5), (shapes.Guarded(2), shapes.Guarded(0), shapes.Start));
        Assert.Equal([5, 6], shapes.Several());
        Assert.Throws<InvalidOperationException>(() => shapes.Endless(done));
        Assert.Equal([0, 1, 2, 3], done);
    }

    [Fact]
    public void WhatStandsInGetsTheArgumentsAndGivesTheResult()
    {
        var seen = new List<object?>();
        Patch("Short", Give(2));
        Patch("Mixed", Give("mixed"));
        Patch("Guarded", Give(7));
        Patch("get_Start", Give(8));
        Patch("Filled", values =>
        {
            // The values are noted before they are overwritten. Places 3 and 4 are counted and
            // reversed, and place 5 is the result.
            seen.AddRange(values);
            (values[3], values[4], values[5]) = (9, "out", false);
            return true;
        });

        var counted = 1;
        Assert.Equal((2, "mixed", 7, 8), (Shapes.Short(), shapes.Mixed(2, "b", (3, 4.5f)), shapes.Guarded(0), shapes.Start));
        // Short is static and takes nothing, so its array holds only the result and Give does not
        // note it.
        Assert.Equal([shapes, 2, "b", (3, 4.5f), null, shapes, 0, null, shapes, null], seen);
        seen.Clear();
        Assert.False(shapes.Filled("abc", DateTime.UnixEpoch, ref counted, out var reversed));
        Assert.Equal((9, "out"), (counted, reversed));
        // counted arrives with its value 1, while the out argument and the result are still null.
        Assert.Equal([shapes, "abc", DateTime.UnixEpoch, 1, null, null], seen);

        Func<object?[], bool> Give(object result) => values =>
        {
            if (values.Length > 1)
                seen.AddRange(values);
            values[^1] = result;
            return true;
        };
    }

    [Fact]
    public void AConstructorIsReplacedOnceItsBaseAndFieldsAreThere()
    {
        Patch(".ctor", static values =>
        {
            var made = (Shapes)values[0]!;
            made.Start += 100;
            return true;
        });
        var shape = new Shapes(1);
        Assert.Equal((101, 2), (shape.Start, shape.Basis));
    }

    [Fact]
    public void StackTracesNameTheLine()
    {
        // The call must stay on the line right after this one, as its number is worked out from
        // here.
        var line = new StackFrame(0, true).GetFileLineNumber() + 1;
        var failure = Assert.Throws<InvalidOperationException>(() => shapes.Fails());
        Assert.Equal($"line {line}", failure.Message);
        var frame = new StackTrace(failure, true).GetFrame(0)!;
        Assert.Equal(("Fails", "Shapes.cs"), (frame.GetMethod()!.Name, Path.GetFileName(frame.GetFileName())));
        // Reads the source at the path the trace names, so it must still lie where it was
        // compiled.
        Assert.Contains("line", File.ReadAllLines(frame.GetFileName()!)[frame.GetFileLineNumber() - 1]);
    }

    private static IEnumerable<MethodBase> Members(Type type) => type
        .GetMembers(BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly).OfType<MethodBase>();

    /// <summary>
    /// Single fails for an overloaded name, so the methods of Shapes need names of their own.
    /// </summary>
    private void Patch(string name, Func<object?[], bool> standIn) => Patch(Members(typeof(Shapes)).Single(m => m.Name == name), standIn);

    private void Patch(MethodBase method, Func<object?[], bool> standIn)
    {
        patched.Add(method);
        PatchSlot.Fill(method, game, standIn);
    }
}
