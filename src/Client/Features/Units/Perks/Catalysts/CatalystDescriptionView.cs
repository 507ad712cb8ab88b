namespace Tarvo.View;

/// <summary>The first lines of a catalyst's description. Its height is the same for any text.</summary>
public sealed class CatalystDescriptionView : BaseView
{
    const int LineCount = 3;

    readonly Label[] _lines = [.. Enumerable.Range(0, LineCount).Select(static _ => Ui.Text(Type.Small, align: TextAlign.MiddleLeft))];

    public CatalystDescriptionView() =>
        this.With(new VerticalGroup()).Put([.. _lines.Select(static line => line.High(38).FillAcross().Object)]);

    public void Show(string description)
    {
        var pieces = description.Split('\n');
        foreach (var (index, line) in _lines.Index())
            line.Text = pieces.ElementAtOrDefault(index) ?? "";
    }
}
