using System.Numerics;
using Mirel.Engine;

namespace Tarvo;

// Where things stand. Positions read as on the reference pictures: from the upper left corner, y down.
public static partial class Ui
{
    /// <summary>Parts beside each other, in the middle of the row.</summary>
    public static HorizontalGroup Row(params ReadOnlySpan<SceneObject> parts) =>
        new HorizontalGroup { Spacing = 16, Align = LayoutAlign.MiddleCenter }.Put(parts);

    /// <summary>Parts below each other, in the middle of the column.</summary>
    public static VerticalGroup Column(params ReadOnlySpan<SceneObject> parts) =>
        new VerticalGroup { Spacing = 16, Align = LayoutAlign.MiddleCenter }.Put(parts);

    /// <summary>Cells of one size, row by row.</summary>
    public static GridGroup Grid(int columns, float cellWidth, float cellHeight, float gap, params ReadOnlySpan<SceneObject> cells) =>
        new GridGroup
        {
            Columns = columns,
            CellSize = new Vector2(cellWidth, cellHeight),
            Spacing = new Vector2(gap),
        }.Put(cells);

    /// <summary>An object that fills its parent: the root of a screen, or a layer in it.</summary>
    public static SceneObject Layer(string name, params ReadOnlySpan<SceneObject> parts)
    {
        var layer = new SceneObject(name).Put(parts);
        layer.Place.Stretch();
        return layer;
    }

    public static T Sized<T>(this T part, float width, float height)
        where T : Component
    {
        part.Place.Size = new Vector2(width, height);
        return part;
    }

    /// <summary>A group as large as its content.</summary>
    public static T Fit<T>(this T group)
        where T : LayoutGroup => group.With(new FitToContent());

    /// <summary>Puts a part into its parent: distance of its upper left corner from the parent's, and its size.</summary>
    public static T Spot<T>(this T part, float x, float y, float width, float height)
        where T : Component
    {
        part.Object.Spot(x, y, width, height);
        return part;
    }

    public static SceneObject Spot(this SceneObject part, float x, float y, float width, float height)
    {
        var place = part.Place;
        place.AnchorMin = place.AnchorMax = new Vector2(0, 1);
        place.Size = new Vector2(width, height);
        place.AnchoredPosition = new Vector2(x + width * place.Pivot.X, -y - height * (1 - place.Pivot.Y));
        return part;
    }

    /// <summary>The same on a full screen of 1920 x 1080; in a wider or higher window the part stays with the side that is named.</summary>
    public static T OnScreen<T>(this T part, float x, float y, float width, float height, LayoutAlign side = LayoutAlign.UpperLeft)
        where T : Component
    {
        part.Spot(x, y, width, height);
        var hold = new Vector2((int)side % 3 / 2f, 1 - (int)side / 3 / 2f);
        var place = part.Place;
        place.AnchoredPosition += (new Vector2(0, 1) - hold) * new Vector2(Screen.ReferenceWidth, Screen.ReferenceHeight);
        place.AnchorMin = place.AnchorMax = hold;
        return part;
    }
}
