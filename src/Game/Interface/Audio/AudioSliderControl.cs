using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets a slider set the volume of a track, and remembers it under the track's name.</summary>
public class AudioSliderControl : Component
{
    public ACollectionGroup _audioChannel = ACollectionGroup.MUSIC;

    /// <summary>Squares the slider's value before it is mapped.</summary>
    public bool useOptimizedVolume;

    /// <summary>Decibels at both ends: the range in which the audio manager restores a stored level.</summary>
    public int minValue = -80, maxValue;
    public int offValue = -80;

    /// <summary>Shows whether the track can be heard.</summary>
    public Image? statusImage;
    public Picture? onSprite, offSprite;
    public Label? percent;

    /// <summary>Played when the player lets go, to hear the new volume; "" for none.</summary>
    public string sample = "";

    private Slider? slider;

    protected override void OnStart()
    {
        if (Get<Slider>() is not { } found) return;
        slider = found;
        slider.SetSilently(Preferences.GetFloat(_audioChannel.ToString(), 1));
        slider.Changed += OnSlideValueChange;
        slider.Released += Store;
        OnSlideValueChange(slider.Value);
    }

    public void OnSlideValueChange(float value)
    {
        value = Math.Clamp(value, 0, 1);
        var level = useOptimizedVolume ? value * value : value;
        var volume = useOptimizedVolume && value == 0 ? offValue : level * (maxValue - minValue) + minValue;
        Zevra.AudioManager?.SetVolumeLevelForTrack(_audioChannel, volume);
        statusImage?.Picture = value > 0 ? onSprite : offSprite;
        percent?.Text = string.Create(SaveCulture.Instance, $"{MathF.Round(value * 100)} %");
    }

    private void Store(float value)
    {
        Preferences.SetFloat(_audioChannel.ToString(), value);
        if (sample.Length > 0) Zevra.AudioManager?.PlaySFXByName(sample);
    }
}
