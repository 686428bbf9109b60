/*
 * Covers two ways of passing word between components: Send, which picks a method by its name and
 * argument, and plain delegates whose handlers are tied to a component's Scope. Hero and Character
 * offer private methods that note in Heard which of them was chosen, and an empty text means none.
 */
namespace Engine.Tests;

public sealed class MessageTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });

    public void Dispose() => runtime.Dispose();

    /// <summary>
    /// Names are matched with their case. An argument may be converted, 3 to a float or 1 to
    /// Side.Right, and is dropped if only a method without parameters fits, as for "Cast" with 3.
    /// The reverse fails: "wait" without an argument reaches nothing. "Destroy" must not reach the
    /// component's own method of that name.
    /// </summary>
    public static TheoryData<string, object?, string> Messages => new()
    {
        { "cast", null, "cast" },
        { "cast", 3, "cast int 3" },
        { "cast", 3.5f, "cast float 3.5" },
        { "cast", "x", "cast" },
        { "Cast", 3, "Cast" },
        { "wait", 3, "wait float 3" },
        { "aim", 1, "aim Right" },
        { "inherited", "x", "inherited" },
        { "CAST", null, "" },
        { "Destroy", null, "" },
        { "wait", null, "" },
    };

    [Theory]
    [MemberData(nameof(Messages))]
    public void AMessageReachesTheOperationThatFitsBest(string name, object? argument, string expected)
    {
        var obj = new SceneObject("hero");
        var hero = obj.Add<Hero>();
        obj.Add<Diary>();
        obj.Send(name, argument);
        Assert.Equal(expected, hero.Heard);
        Assert.True(hero.Exists());
    }

    [Fact]
    public void HandlersAnswerInOrderAndEndWithTheirScope()
    {
        var heard = new List<string>();
        Action? raised = null;
        var unit = new SceneObject("unit").Add(new Diary());
        Listen(() => heard.Add("first"));
        Listen(() =>
        {
            heard.Add("second");
            // A delegate that is being called keeps its list, so "late" is heard only from the
            // second call on. By then the count is past 2 and nothing more is added.
            if (heard.Count == 2)
                Listen(() => heard.Add("late"));
        });
        raised!();
        raised();
        Assert.Equal(["first", "second", "first", "second", "late"], heard);
        unit.Object.DestroyNow();
        // Removing the last handler leaves a delegate null, so this proves that all three are
        // gone.
        Assert.Null(raised);

        void Listen(Action handler) => unit.Scope.Add(() => raised += handler, () => raised -= handler);
    }

    [Fact]
    public void AFailureInsideAnOperationComesOutAsItIs()
    {
        var obj = new SceneObject("hero");
        obj.Add<Hero>();
        // Throws wants the exact type, so an exception wrapped by reflection would fail here, with
        // or without an argument.
        Assert.Throws<FormatException>(() => obj.Send("fail"));
        Assert.Throws<FormatException>(() => obj.Send("fail", 1));
    }

    private class Character : Component
    {
        public string Heard { get; protected set; } = "";

        /// <summary>
        /// Private in the base class, where a plain reflection lookup on Hero wouldn't list it.
        /// </summary>
        private void inherited() => Heard = "inherited";
    }

    private sealed class Hero : Character
    {
        public enum Side
        {
            Left,
            Right,
        }

        private void cast() => Heard = "cast";

        private void cast(float time) => Heard = $"cast float {time}";

        private void cast(int number) => Heard = $"cast int {number}";

        private void Cast() => Heard = "Cast";

        private void wait(float time) => Heard = $"wait float {time}";

        private void fail() => throw new FormatException();

        private void fail(int number) => throw new FormatException($"{number}");

        private void aim(Side side) => Heard = $"aim {side}";
    }
}
