using Tarvo.Art;

namespace Tarvo.View.MainQuestList;

/// <summary>The smaller card of a side story. It hides the name until the story is unlocked.</summary>
public sealed class AnotherQuestPanelView : ChapterPanelBaseView
{
    readonly Label _secretTitle = Ui.Text(Type.Heading with { Color = Palette.Haze }, "？？？", TextAlign.MiddleLeft);

    public AnotherQuestPanelView()
        : base(width: 400, sealColumns: 3, sealRows: 1, Palette.CoralDeep) =>
        this.With(new HorizontalGroup()).Put(Card.Put(_secretTitle.Spot(40, 254, 300, 48)));

    public override void SetContent(bool isLock)
    {
        base.SetContent(isLock);
        SetTitleActive(!isLock);
        _secretTitle.Object.Active = isLock;
    }
}
