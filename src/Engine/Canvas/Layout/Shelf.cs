using System.Numerics;

namespace Engine;

/// <summary>Equal places in rows, which are taken from the upper left corner on.</summary>
/// <param name="Corner">The upper left corner of the first place.</param>
/// <param name="Taken">How many of them have something.</param>
internal readonly record struct Shelf(Vector2 Corner, Vector2 Size, Vector2 Spacing, int Columns, int Taken)
{
    public Area this[int place]
    {
        get
        {
            var way = new Vector2(place % Columns, place / Columns) * (Size + Spacing);
            return new Area(Corner.X + way.X, Corner.Y - way.Y - Size.Y, Size.X, Size.Y);
        }
    }
}
