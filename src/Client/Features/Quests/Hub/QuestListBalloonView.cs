namespace Tarvo.View;

/// <summary>A speech balloon over a button to quests.</summary>
public sealed class QuestListBalloonView : BaseView
{
    readonly Image _balloonImage = new() { TakesHits = false };

    public QuestListBalloonView()
    {
        _balloonImage.Place.Stretch();
        this.Put(_balloonImage).Sized(288, 96);
        _balloonImage.Enabled = false;
    }

    /// <summary>An empty name hides the balloon.</summary>
    public void Initialize(string assetName)
    {
        _balloonImage.Enabled = assetName.Length > 0;
        if (assetName.Length > 0)
            SetImage(_balloonImage, assetName).Forget();
    }

    /// <summary>An empty name leaves the balloon as it is.</summary>
    public void ChangeImage(string assetName)
    {
        if (assetName.Length > 0)
            Initialize(assetName);
    }
}
