using System.Numerics;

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

    /// <summary>The room between the parts of a row or a column; 16 unless told.</summary>
    public static T Gap<T>(this T group, float gap)
        where T : LineGroup
    {
        group.Spacing = gap;
        return group;
    }

    /// <summary>Where the parts gather when there is room to spare; in the middle unless told.</summary>
    public static T Aligned<T>(this T group, LayoutAlign align)
        where T : LayoutGroup
    {
        group.Align = align;
        return group;
    }

    public static T Padded<T>(this T group, Padding padding)
        where T : LayoutGroup
    {
        group.Padding = padding;
        return group;
    }

    public static T Padded<T>(this T group, float sides, float ends)
        where T : LayoutGroup => group.Padded(new Padding(sides, sides, ends, ends));

    /// <summary>Takes the length that the others of its row or column leave; several share it by their numbers.</summary>
    public static T Grow<T>(this T part, float share = 1)
        where T : Component
    {
        ElementOf(part).Grow = share;
        return part;
    }

    /// <summary>As wide as its column, or as high as its row. The rows and columns around it spread with it.</summary>
    public static T FillAcross<T>(this T part)
        where T : Component
    {
        ElementOf(part).Fills = true;
        return part;
    }

    /// <summary>This wide in a row or a column, whatever it holds; its height still follows its content.</summary>
    public static T Wide<T>(this T part, float width)
        where T : Component
    {
        var element = ElementOf(part);
        (element.PreferredWidth, element.Rigid) = (width, true);
        return part;
    }

    /// <summary>This high in a row or a column, whatever it holds.</summary>
    public static T High<T>(this T part, float height)
        where T : Component
    {
        ElementOf(part).PreferredHeight = height;
        return part;
    }

    /// <summary>Lies over a row, column or card without taking room in it; it is placed by hand.</summary>
    public static T Floating<T>(this T part)
        where T : Component
    {
        ElementOf(part).Ignored = true;
        return part;
    }

    /// <summary>Pushes its neighbours to the ends of their row or column.</summary>
    public static LayoutElement Spacer() => new LayoutElement { Grow = 1 }.Named("Spacer");

    /// <summary>A card with a row or a column on it. In a group it is as long as that needs, and fills the group across.</summary>
    public static Card Holding(this Card card, Component content, Padding? padding = null) =>
        card.Around(content, padding ?? new Padding(28, 28, 20, 20));

    /// <summary>A panel with a row or a column on it, clear of its stitches and its title.</summary>
    public static Panel Holding(this Panel panel, Component content, Padding? padding = null) =>
        panel.Around(content, padding ?? new Padding(56, 56, panel.Title.Length > 0 ? 64 : 40, 40));

    static T Around<T>(this T ground, Component content, Padding padding)
        where T : Graphic => ground.With(new VerticalGroup { Padding = padding }).Put(content.Grow().FillAcross()).FillAcross();

    static LayoutElement ElementOf(Component part) => part.Get<LayoutElement>() ?? part.Object.Add(new LayoutElement());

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

    /// <summary>A layer that stays away until a view component fades it in.</summary>
    public static SceneObject ComingLayer(string name, params ReadOnlySpan<SceneObject> contents)
    {
        var layer = Layer(name, contents);
        layer.Add(new CanvasGroup());
        layer.Active = false;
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

    /// <summary>A part held by the upper side reaches as near to the lower one in a higher window as it does on 1920 x 1080.</summary>
    public static T DownToFoot<T>(this T part)
        where T : Component
    {
        var place = part.Place;
        var (min, max) = (place.OffsetMin, place.OffsetMax);
        place.AnchorMin = place.AnchorMin with { Y = 0 };
        (place.OffsetMin, place.OffsetMax) = (min with { Y = min.Y + Screen.ReferenceHeight }, max);
        return part;
    }
}
