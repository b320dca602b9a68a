import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StoreProvider } from 'easy-peasy';
import { registerRootComponent } from 'expo';
import { useEffect, useRef } from 'react';
import { ProductRow } from '../app/components/screen/ProductRow';
import { List, type ListRef } from '../app/core/frames/List';
import { store } from '../app/core/store';

const products = Array.from({ length: 2000 }, (_, index) => ({
  id: index + 1,
  model: `KFR-${index}GW`,
}));
type Product = (typeof products)[number];
const loadAll = async () => ({ list: products, total: products.length });

function Products() {
  const list = useRef<ListRef<Product>>(null);
  useEffect(() => {
    list.current?.reload();
  }, []);
  return (
    <List<Product>
      ref={list}
      getData={loadAll}
      renderItem={({ id, model }) => (
        <ProductRow
          picture={{ productId: id }}
          name={model}
          badges={['免运费']}
          specs={['空调', '白色']}
          price={id * 10}
          quantity={id}
        />
      )}
    />
  );
}

const Stack = createNativeStackNavigator();

const LongList = () => (
  <StoreProvider store={store}>
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Products" component={Products} />
      </Stack.Navigator>
    </NavigationContainer>
  </StoreProvider>
);

registerRootComponent(LongList);
