namespace VessarkQV.Game;

/// <summary>How much of the rain shows. It begins and ends slowly, but a battle opens in the weather that it has.</summary>
sealed class RainAmount(QVGame game)
{
    /// <summary>For pictures and films: "rainfx=0" in the page address.</summary>
    readonly bool isForbidden = App.Asked("rainfx") == "0";
    QVSim? sim;
    double amount;

    /// <summary>Eased, from 0 to 1.</summary>
    public float Value => (float)QVScene.Ease(amount);

    /// <param name="dt">0 in a pause.</param>
    /// <param name="wanted">Whether the numbers show this kind of rain at all.</param>
    /// <returns>False when there is nothing to see.</returns>
    public bool Tick(float dt, bool wanted, float transitionSeconds)
    {
        bool isOn = wanted && !isForbidden, rains = isOn && game.Sim.IsRaining;
        if (sim != game.Sim) amount = rains ? 1 : 0;
        else if (dt > 0) amount = QVWeather.BlendTowardRain(amount, rains, dt, isOn ? transitionSeconds : 0);
        sim = game.Sim;
        return isOn && amount > 0.0005;
    }
}
