using Tarvo.Art;
using Tarvo.Presenter.MainQuestList;

namespace Tarvo.View.MainQuestList;

/// <summary>A chapter as a large card, with the smaller cards of its side stories close beside it.</summary>
public sealed class ChapterPanelView : ChapterPanelBaseView
{
    public ChapterPanelView()
        : base(width: 560, sealColumns: 5, sealRows: 2, Palette.Dusk) =>
        this.With(new HorizontalGroup { Spacing = 40, Align = LayoutAlign.LowerLeft }).Put(Card);

    public AnotherQuestPanelPresenter CreateAnotherQuest() =>
        ObjectTemplate.Of<AnotherQuestPanelPresenter>().Copy<AnotherQuestPanelPresenter>(Object);
}
