using Encore.Engine;

namespace Encore.Game;

/// <summary>Lets a slider set the volume of a track, and remembers it under the track's name.</summary>
public class AudioSliderControl : LocalizedComponent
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
    public bool overrideColors;
    public Color onColor = Color.White, offColor = Color.White;
    public Label? percent;

    /// <summary>Played when the player lets go, to hear the new volume; "" for none.</summary>
    public string sample = "";

    private string LevelKey => _audioChannel.ToString();

    protected override void OnStart()
    {
        if (Get<Slider>() is not { } slider) return;
        if (!Preferences.Has(LevelKey))
        {
            Preferences.SetFloat(LevelKey, 1);
            Log.Info("The value: 1");
        }
        slider.SetSilently(Preferences.GetFloat(LevelKey));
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
        ShowStatus(value > 0);
        ShowPercent(value);
    }

    public override void OnLocalize() => ShowPercent(Get<Slider>()?.Value ?? 0);

    private void ShowPercent(float value) => percent?.Text = Numbers.Percent(MathF.Round(value * 100));

    private void ShowStatus(bool isAudible)
    {
        if (statusImage is null || onSprite is null || offSprite is null) return;
        statusImage.Picture = isAudible ? onSprite : offSprite;
        if (overrideColors) statusImage.Tint = isAudible ? onColor : offColor;
    }

    private void Store(float value)
    {
        Preferences.SetFloat(LevelKey, value);
        if (sample.Length > 0) Zevra.AudioManager?.PlaySFXByName(sample);
    }
}
