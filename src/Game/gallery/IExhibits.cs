namespace Game;

/// <summary>A kind of exhibits. The gallery finds every class that implements this.</summary>
public interface IExhibits
{
    IEnumerable<Exhibit> List(GalleryContent content);
}
