/*
 * Keeps the number that Shapes hands down, which shows that the base constructor has run.
 */
namespace Weaver.Tests;

internal class ShapesBase(int basis)
{
    public int Basis { get; } = basis;
}
