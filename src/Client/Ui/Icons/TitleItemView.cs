namespace Tarvo.View;

/// <summary>A title that a player shows or may choose.</summary>
public sealed class TitleItemView() : ChoiceView<TitleDTO>(420, 72, markSize: 40)
{
    public void SetData(TitleDTO? title) => Set(title, title?.TitleMaster.AssetName);

    public void SetSelectTitle(TitleDTO? title) => Select(title);

    /// <summary>Hides the picture if there is no name.</summary>
    public void SetTitleImage(string? assetName) => Show(assetName);
}
