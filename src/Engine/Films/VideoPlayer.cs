using R3;

namespace Mirel.Engine;

/// <summary>
/// Plays a film into a <see cref="RawImage"/>. Frames are decoded on the thread pool, and a slow machine skips some, so that the film keeps
/// its pace. Without a target it runs on unseen and costs nothing.
/// </summary>
public sealed class VideoPlayer : Component
{
    readonly Signal _ended = new();
    VideoClip? _clip;
    RawImage? _target;
    AudioSource? _sound;
    FrameReader? _reader;
    Texture? _texture;
    int _shownFrame = -1;
    bool _isReading;

    /// <summary>Setting another clip stops the player and removes the last picture.</summary>
    public VideoClip? Clip
    {
        get => _clip;
        set
        {
            if (_clip == value)
                return;
            Stop();
            Show(null, -1);
            _clip = value;
        }
    }

    /// <summary>Several players can take turns with one image. A player that releases it removes its own picture.</summary>
    public RawImage? Target
    {
        get => _target;
        set
        {
            if (_target == value)
                return;
            Show(null, -1);
            _target = value;
        }
    }

    public bool Loop { get; set; }
    public bool IsMuted { get; set; }
    public bool IsPlaying { get; private set; }

    /// <summary>Seconds since the start of the clip.</summary>
    public float Position { get; private set; }

    /// <summary>Sent at the end of the clip, in a loop every time. A broken clip ends where it breaks.</summary>
    public Observable<Unit> Ended => _ended;

    /// <summary>Plays the clip from its start.</summary>
    public void Play()
    {
        Stop();
        IsPlaying = _clip is not null;
        if (IsMuted || _clip?.Sound is not { } sound)
            return;
        if (_sound is null)
            this.Put(_sound = new AudioSource());
        _sound.Clip = sound;
        _sound.Play();
    }

    /// <summary>The last picture stays.</summary>
    public void Stop()
    {
        (IsPlaying, Position) = (false, 0);
        _sound?.Stop();
    }

    protected internal override void OnFrame()
    {
        if (!IsPlaying || _clip is not { } clip)
            return;
        if (Position >= clip.Length)
        {
            IsPlaying = false;
            if (Loop)
                Play();
            _ended.Send();
            return;
        }
        if (_target is not null && !_isReading && clip.FrameAt(Position) != _shownFrame)
            Read(clip, clip.FrameAt(Position)).Forget();
        Position += Time.UnscaledDelta;
    }

    protected internal override void OnDestroyed()
    {
        Show(null, -1);
        _ended.Dispose();
        if (!_isReading)
            _reader?.Dispose();
    }

    async Task Read(VideoClip clip, int frame)
    {
        if (_reader?.Clip != clip)
        {
            _reader?.Dispose();
            _reader = new FrameReader(clip);
        }
        var reader = _reader;
        _isReading = true;
        try
        {
            var texture = await Tasks.OnPool(() => reader.Read(frame));
            if (IsGone || _clip != clip || _target is null)
                texture.Dispose();
            else
                Show(texture, frame);
        }
        catch (InvalidDataException) when (_clip == clip)
        {
            Stop();
            _ended.Send();
            throw;
        }
        finally
        {
            _isReading = false;
            if (IsGone)
                reader.Dispose();
        }
    }

    void Show(Texture? texture, int frame)
    {
        if (_target is not null && (texture is not null || _target.Texture == _texture))
            _target.Texture = texture;
        _texture?.Dispose();
        (_texture, _shownFrame) = (texture, frame);
    }
}
