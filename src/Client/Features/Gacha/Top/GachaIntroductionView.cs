using SkiaSharp;

namespace Tarvo.View.Gacha;

/// <summary>A gacha's poster, with a picture or a film of a featured unit in a window on it.</summary>
public sealed class GachaIntroductionView : BaseView
{
    readonly Image _introductionImage = new() { TakesHits = false };
    readonly Image _subAssetImage = new() { TakesHits = false };
    readonly RawImage _movieRawImage = new() { TakesHits = false };

    /// <summary>The background of the films, which is black between them.</summary>
    readonly Image _screen = new() { TakesHits = false, Color = SKColors.Black };
    readonly Dictionary<string, VideoPlayer> _videoPlayers = new(StringComparer.Ordinal);
    readonly SceneObject _introduction;
    readonly PictureFrame _poster;
    string _playingVideoAssetName = "";

    public GachaIntroductionView()
    {
        Place.Stretch();
        _subAssetImage.Place.Stretch();
        // Portraits are wider than the window, and films are higher.
        _introductionImage.Place.Sized(630, 210).At(50, 0);
        _screen.Put(_movieRawImage).Place.Sized(480, 270).At(0, 8);
        _movieRawImage.Place.Stretch();
        _introduction = Ui.Window(26, _introductionImage, _screen).Spot(44, 244, 480, 210).Hidden();
        this.Put(_poster = Ui.Window(40, _subAssetImage, _introduction).OnScreen(410, 152, 1478, 632, LayoutAlign.MiddleCenter).Hidden());
    }

    /// <summary>Loads the films, which then keep playing, even while they are hidden. Skips any that fail.</summary>
    public async Task Initialize(IEnumerable<string> movieAssetNames)
    {
        foreach (var name in movieAssetNames)
            if (await LoadMovieAsset(name) is { } clip && !IsGone)
            {
                var player = _videoPlayers[name] = Object.Add(
                    new VideoPlayer
                    {
                        Clip = clip,
                        Loop = true,
                        IsMuted = true,
                    }
                );
                player.Play();
            }
    }

    public void SetIntroduction(string assetName)
    {
        if (assetName == _playingVideoAssetName)
            return;
        ClearRenderTexture();
        if (_videoPlayers.TryGetValue(assetName, out var player))
        {
            (_playingVideoAssetName, player.Target) = (assetName, _movieRawImage);
            player.Play();
        }
        else
            SetImage(_introductionImage, assetName).Forget();
    }

    /// <param name="assetName">Null if no unit is featured.</param>
    public void SetVisibleIntroduction(string? assetName)
    {
        if (assetName is null)
            ClearRenderTexture();
        var isMovie = assetName is not null && _videoPlayers.ContainsKey(assetName);
        (_introduction.Active, _screen.Object.Active, _introductionImage.Object.Active) = (assetName is not null, isMovie, !isMovie);
    }

    public void SetSubAsset(string subAssetName)
    {
        _poster.Object.Active = true;
        _subAssetImage.Object.Active = subAssetName.Length > 0;
        if (subAssetName.Length > 0)
            SetImage(_subAssetImage, subAssetName).Forget();
    }

    void ClearRenderTexture()
    {
        foreach (var player in _videoPlayers.Values)
            player.Target = null;
        _playingVideoAssetName = "";
    }
}
