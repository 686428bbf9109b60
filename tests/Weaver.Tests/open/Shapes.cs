/*
 * Gives WeaverTests methods whose results can be worked out by hand. Several of them change Start
 * or an argument, so a test can tell whether the body ran or was replaced.
 */
using System.Runtime.CompilerServices;

namespace Weaver.Tests;

/// <summary>One method of every shape that a compiler treats in its own way.</summary>
internal class Shapes(int start) : ShapesBase(start * 2)
{
    public int Start { get; set; } = start;

    public static int Short() => 1;

    public static int Generic<T>(T value) => value is null ? 0 : 1;

    public static int OnStack(ReadOnlySpan<int> values) => values.Length;

    public virtual string Mixed(int number, string? text, (int X, float Y) place) => $"{number} {text} {place}";

    public bool Filled(string text, in DateTime day, ref int counted, out string? reversed)
    {
        counted += text.Length + day.Day;
        reversed = string.Concat(text.Reverse());
        return true;
    }

    /// <summary>
    /// The finally block raises Start on both ways out, after the result is fixed: 2 gives 5, and 0
    /// gives -1.
    /// </summary>
    public int Guarded(int number)
    {
        try
        {
            return 10 / number;
        }
        catch (DivideByZeroException)
        {
            return -1;
        }
        finally
        {
            Start++;
        }
    }

    /// <summary>
    /// The body runs only while it is enumerated, so Start is read then.
    /// </summary>
    public IEnumerable<int> Several()
    {
        yield return Start;
        yield return Start + 1;
    }

    /// <summary>
    /// Leaves only by its exception, after adding 0, 1, 2 and 3.
    /// </summary>
    public void Endless(List<int> done)
    {
        while (true)
        {
            done.Add(done.Count);
            if (done.Count > 3)
                throw new InvalidOperationException("enough");
        }
    }

    public int Fails([CallerLineNumber] int line = 0) => throw new InvalidOperationException($"line {line}");
}
