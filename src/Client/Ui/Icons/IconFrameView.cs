namespace Tarvo.View;

/// <summary>A frame for a player's icon, either around a portrait or in a list to choose from.</summary>
public sealed class IconFrameView() : ChoiceView<IconFrameDTO>(Size, Size, markSize: 48)
{
    public const float Size = 138;

    public void SetData(IconFrameDTO? iconFrame) => Set(iconFrame, iconFrame?.IconFrameMaster.AssetName);

    public void SetDataWithMaster(IconFrameMaster iconFrameMaster)
    {
        SetSelectImage(false);
        Show(iconFrameMaster.AssetName);
    }

    public void SetSelectFrame(IconFrameDTO? selectFrame) => Select(selectFrame);
}
